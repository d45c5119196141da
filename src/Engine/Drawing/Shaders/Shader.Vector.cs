namespace Engine;

public sealed partial class Shader
{
    // A paint's row holds (radial?, addressing, focus x, focus y), its first texel, and its size less one; the last two in base 255.
    // Entries touch each other and the atlas is raw, so texels are blended here, inside the entry and after multiplying alpha in.
    private const string PaintFunctions = """
        uniform vec4 draw[4];

        vec4 bytes(int column) { return round(texelFetch(_MainTex, ivec2(column, paint), 0) * 255.0); }

        vec2 pair(int column) { vec4 digits = bytes(column); return digits.xz * 255.0 + digits.yw; }

        vec4 entry(vec2 at)
        {
            vec4 color = texelFetch(_MainTex, ivec2(at), 0);
            return vec4(color.rgb * mix(color.a, 1.0, draw[3].x), color.a);
        }

        // How far a point lies from the focus, as a share of the way to the unit circle. Rounding may have pushed the focus outside.
        float radial(vec2 point, vec2 focus)
        {
            focus *= min(1.0, 0.999 / max(length(focus), 1e-6));
            vec2 away = point - focus;
            float along = dot(focus, away), room = 1.0 - dot(focus, focus);
            return (along + sqrt(along * along + room * dot(away, away))) / room;
        }

        vec4 painted()
        {
            ivec2 size = textureSize(_MainTex, 0);
            if (paint <= 0 || paint >= size.y || size.x < 3) return vec4(1.0);

            vec4 kind = bytes(0);
            vec2 share = kind.x > 0.0 ? vec2(radial(uv * 2.0 - 1.0, kind.zw / 127.5 - 1.0), 0.0) : uv;
            share = kind.y == 0.0 ? fract(share) : kind.y == 1.0 ? clamp(share, 0.0, 1.0) : 1.0 - abs(mod(share, 2.0) - 1.0);

            // The ends of a gradient's stripe are the middles of its outer texels; those of a picture are their edges.
            vec2 first = pair(1), last = pair(2);
            vec2 at = last.y == 0.0 ? share * last : clamp(share * (last + 1.0) - 0.5, vec2(0.0), last);
            vec2 low = first + floor(at), high = first + ceil(at), blend = fract(at);
            vec4 below = mix(entry(low), entry(vec2(high.x, low.y)), blend.x);
            return mix(below, mix(entry(vec2(low.x, high.y)), entry(high), blend.x), blend.y);
        }
        """;

    // The colour of a pixel without alpha survives being read back, which is all that it is good for.
    private const string ExpandFunctions = """
        vec4 expanded()
        {
            ivec2 size = textureSize(_MainTex, 0), here = ivec2(uv * vec2(size));
            vec4 own = texelFetch(_MainTex, here, 0), around = vec4(0.0);
            if (own.a > 0.0) return own;
            for (int i = 0; i < 9; i++) around += texelFetch(_MainTex, clamp(here + ivec2(i % 3, i / 3) - 1, ivec2(0), size - 1), 0);
            return vec4(around.rgb / max(around.a, 1e-6), 0.0);
        }
        """;
}
