using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Drawables that wait to be drawn back to front. A camera that renders from inside another stacks its own on top.</summary>
internal sealed class DrawQueue
{
    private readonly List<Rank> m_Ranks = [];
    private readonly List<Drawable> m_Drawables = [];

    public int Count => m_Ranks.Count;

    public void Add(Drawable drawable, float depth)
    {
        m_Ranks.Add(new(drawable.SortingOrder, depth, drawable.Serial));
        m_Drawables.Add(drawable);
    }

    /// <summary>Draws and forgets all that was added since the count was <paramref name="first"/>.</summary>
    public void DrawFrom(int first)
    {
        var end = Count;
        try
        {
            CollectionsMarshal.AsSpan(m_Ranks)[first..].Sort(CollectionsMarshal.AsSpan(m_Drawables)[first..]);
            for (var i = first; i < end; i++)
            {
                if (m_Drawables[i].IsOn) m_Drawables[i].RaiseDraw();
            }
        }
        finally
        {
            m_Ranks.RemoveRange(first, end - first);
            m_Drawables.RemoveRange(first, end - first);
        }
    }

    private readonly record struct Rank(int Order, float Depth, long Serial) : IComparable<Rank>
    {
        public int CompareTo(Rank other) =>
            Order != other.Order ? Order.CompareTo(other.Order)
            : other.Depth.CompareTo(Depth) is not 0 and var byDepth ? byDepth
            : Serial.CompareTo(other.Serial);
    }
}
