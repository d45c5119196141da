/*
 * Draws a table of the page's objects, with a header and a row for each living one. Each row is
 * laid out first, with the switch that turns the object on or off, and then covered by a toggle
 * that sets or clears the overlay's camera target.
 */
namespace VantoDebug;

/// <summary>The usual look of a group page: a row for each object, with its switch. A tap on a row has the camera follow it.</summary>
internal static class GroupPage
{
    private static readonly GuiSize s_Switch = new(Width: 32f), s_Name = new(MinWidth: 250f);
    private static readonly GuiSize s_Position = new(Width: 200f), s_Layer = new(Width: 120f);
    private static readonly Rgba s_Inactive = new(0.5f, 0.5f, 0.5f);

    public static void Draw(DevUI overlay, DevUI.DevUIPage page)
    {
        // The pattern fails for a missing list as well as an empty one; the label tells which it
        // was.
        if (page.ContextGroup is not [_, ..] objects)
        {
            GuiLayout.Label(page.ContextGroup is null ? "Invalid page group; list of objects destroyed." : "No objects in page group.");
            return;
        }

        using (GuiLayout.Row())
        {
            GuiLayout.Label("On", size: s_Switch);
            DrawCells($"Name ({objects.Count} total objects)", "Position", "Layer");
        }

        var color = Gui.Color;
        for (var i = 0; i < objects.Count; i++)
        {
            // Destroyed objects get no row, though the total in the header still counts them.
            if (objects[i].IsAlive()) DrawRow(overlay, objects[i]);
        }

        Gui.Color = color;
    }

    private static void DrawRow(DevUI overlay, SceneObject item)
    {
        // Grey follows the whole hierarchy, the switch only the object itself: under an inactive
        // parent a row can be grey with its switch on.
        Gui.Color = item.ActiveInHierarchy ? Rgba.White : s_Inactive;
        using (GuiLayout.Row())
        {
            if (GuiLayout.Toggle(item.ActiveSelf, "", size: s_Switch) != item.ActiveSelf) item.SetActive(!item.ActiveSelf);
            var at = item.Transform.Position;
            DrawCells(item.Name, Log.Format("({0:F2}, {1:F2}, {2:F2})", at.X, at.Y, at.Z), RenderLayers.NameOf(item.RenderLayer));
        }

        Gui.Color = Rgba.White;
        var isFollowed = overlay.DebugCameraTarget == item.Transform;
        // Lies over the finished row, whose rectangle LastRect holds. It comes after the switch,
        // so the switch gets a press first.
        if (Gui.Toggle(GuiLayout.LastRect, isFollowed, "", overlay.Styles.LineOf(LogType.Error)) != isFollowed)
            overlay.DebugCameraTarget = isFollowed ? null : item.Transform;
    }

    private static void DrawCells(string name, string position, string layer)
    {
        GuiLayout.Label(name, size: s_Name);
        GuiLayout.Label(position, size: s_Position);
        GuiLayout.Label(layer, size: s_Layer);
    }
}
