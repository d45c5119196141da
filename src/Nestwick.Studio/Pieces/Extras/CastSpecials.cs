using System.Reflection;
using Nestwick.Studio.Specials;

namespace Nestwick.Studio.Extras;

/// <summary>Gives a character its specials: each word in that column of the table names a method in <c>Characters/Specials</c>.</summary>
internal sealed class CastSpecials : Extra
{
    private static readonly Type[] s_Families = [typeof(Antics), typeof(Gaits), typeof(Fidgets), typeof(Tails)];

    public override bool IsFor(PieceKind kind) => kind.Specials.Count > 0;

    public override void AddTo(PieceTemplate piece)
    {
        foreach (var name in piece.Kind.Specials)
        {
            var special = s_Families.Select(family => family.GetMethod(name)).OfType<MethodInfo>().FirstOrDefault()
                ?? throw new ContentException($"{piece.Kind.Name} is to have \"{name}\", but Characters/Specials has no such method.");
            special.CreateDelegate<Action<CharacterTemplate>>()((CharacterTemplate)piece);
        }
    }
}
