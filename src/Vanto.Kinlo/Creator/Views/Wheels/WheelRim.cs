/*
 * Wraps each item in a cell of its own and keeps the cells in order, fillers included, so that an
 * index here is a place in that order. Add gives an item its first slot; LayOut then stands a
 * window of items round the selection and disables those outside it. To empty the rim, Park clears
 * the lists at once, and DestroyParkedAtEndOfFrame, run as a routine, destroys the old cells.
 */
using VantoCore.Depth;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>The items of a wheel. Only those around the selection stand on it, so it can hold more than it has detents.</summary>
internal sealed class WheelRim(WheelView wheel, Layer elementsLayer)
{
    private readonly List<WheelElement> m_Elements = [];
    private readonly List<WheelElement> m_ActualElements = [];
    private readonly List<WheelElement> m_GarbageElements = [];

    public int Count => m_Elements.Count;

    public WheelElement? At(int index) => index >= 0 && index < Count ? m_Elements[index].OrNull() : null;

    public int IndexOf(SceneObject? item)
    {
        for (var i = 0; i < Count; i++)
        {
            if (m_Elements[i].IsAlive() && m_Elements[i].Element == item) return i;
        }

        return -1;
    }

    public void Add(SceneObject item, bool isFiller)
    {
        var cell = new SceneObject($"{item.Name} Container");
        var (layer, element) = (cell.Add<Layer>(), cell.Add<WheelElement>());
        (element.Cell, element.Element) = (cell, item);
        Cells.Put(cell, elementsLayer);
        Cells.Put(item, layer);
        Place(item, Count, tilt: 0f);

        // Fillers repeat the real items in turn, so those must be added first: with 3 real items,
        // the filler at index 4 maps to item 4 % 3 = 1. Count does not include the new element
        // yet.
        if (!isFiller) m_ActualElements.Add(element);
        else if (m_ActualElements.Count > 0) element.MappedElement = m_ActualElements[Count % m_ActualElements.Count].Element;
        m_Elements.Add(element);
    }

    public void RemoveAt(int index)
    {
        var element = m_Elements[index];
        m_Elements.RemoveAt(index);
        // The item is taken out before its cell is destroyed.
        if (element.Element.IsAlive()) Cells.TakeOut(element.Element, elementsLayer, wheel.Transform);
        element.Cell.Destroy();
    }

    public void Park(Layer? garbageLayer)
    {
        foreach (var element in m_Elements)
        {
            if (!element.Cell.IsAlive()) continue;
            m_GarbageElements.Add(element);
            if (element.Cell.Get<Layer>() is { } layer) garbageLayer?.Add(layer);
        }

        m_Elements.Clear();
        m_ActualElements.Clear();
    }

    public IEnumerator DestroyParkedAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        foreach (var element in m_GarbageElements) element.Cell.Destroy();
        m_GarbageElements.Clear();
    }

    /// <summary>Stands the selected item on a detent slot with its neighbours to both sides, and hides the rest.</summary>
    public void LayOut(int selectedIndex, int selectedSlot)
    {
        const int Reach = WheelView.VisibleElementCount / 2;
        var hasWindow = Count >= WheelView.VisibleElementCount && wheel.m_DetentCount >= WheelView.VisibleElementCount;
        for (var i = 0; i < Count; i++)
        {
            if (At(i) is not { Cell: { } cell, Element: { } item } element) continue;

            // Signed distance from the selection, the short way round within the window. With a
            // Reach of 2, 10 items and item 9 selected, item 0 gives 3 - 2 = 1, just after it, and
            // item 5 gives 8 - 2 = 6, which is hidden.
            var away = Cells.WrapIndex(i - selectedIndex + Reach, Count) - Reach;
            if (hasWindow && away > Reach)
            {
                element.Disable();
                continue;
            }

            cell.SetActive(true);
            // Without a window, items keep the slots they have.
            if (hasWindow) Place(item, Cells.WrapIndex(selectedSlot + away, wheel.m_DetentCount), (1 - away) * WheelView.RotationOffset);
        }
    }

    private void Place(SceneObject item, int slot, float tilt)
    {
        var degrees = slot * wheel.DetentDegrees;
        item.Transform.LocalRotation = Turns.AboutZ(degrees + tilt);
        // The tilt turns the item itself but does not move it along the rim.
        if (wheel.AreElementsOffset) item.Transform.LocalXY = Vector2.UnitX.Rotated(degrees) * (1f + wheel.m_ElementOffset);
    }
}
