namespace Nestwick.Studio.Synthesis;

/// <summary>A small room: eight echoes feeding each other through felt.</summary>
/// <param name="Wet">How much of the room is heard beside the sound itself.</param>
/// <param name="Seconds">How long it takes to fall silent.</param>
/// <param name="Cut">Above this the walls swallow everything, in hertz.</param>
internal sealed record Room(double Wet, double Seconds = 0.5, double Cut = 3500)
{
    private static readonly int[] s_Paths = [557, 683, 811, 953, 1091, 1237, 1399, 1567];

    /// <summary>Adds the room to a tape, and time for it to fade.</summary>
    public void AddTo(Tape tape)
    {
        tape.Resize(tape.Length + Sampling.Samples(Seconds * 0.9));
        var channels = tape.Channels.Length;
        var lines = s_Paths.Select(p => new float[p]).ToArray();
        var keep = s_Paths.Select(p => (float)Math.Pow(0.001, p / (Seconds * Sampling.Rate))).ToArray();
        Span<float> felt = stackalloc float[8], heard = stackalloc float[8];
        float soft = 1 - (float)Math.Exp(-Math.Tau * Cut / Sampling.Rate), wet = (float)Wet * 0.5f;
        for (var i = 0; i < tape.Length; i++)
        {
            float sum = 0;
            for (var n = 0; n < 8; n++)
            {
                var echo = lines[n][i % s_Paths[n]];
                felt[n] += soft * (echo - felt[n]);
                heard[n] = felt[n] * keep[n];
                sum += heard[n];
            }

            float left = tape.Channels[0][i], right = tape.Channels[channels - 1][i];
            for (var n = 0; n < 8; n++) lines[n][i % s_Paths[n]] = (n % 2 == 0 ? left : right) + heard[n] - sum * 0.25f;
            float a = heard[0] - heard[2] + heard[4] - heard[6], b = heard[1] - heard[3] + heard[5] - heard[7];
            if (channels == 1) tape.Channels[0][i] = left + wet * (a + b) * 0.7f;
            else
            {
                tape.Channels[0][i] = left + wet * (a + 0.35f * b);
                tape.Channels[1][i] = right + wet * (b + 0.35f * a);
            }
        }
    }
}
