namespace VantoKinlo.Creator.Views.Controls;

/// <summary>The arithmetic of a scroll view's cells: where each lies, and how an item sits in one.</summary>
internal readonly record struct ScrollGrid(bool IsHorizontal, int Sections, Vector2 CellSize, Vector2 Padding)
{
    public float Size => IsHorizontal ? CellSize.X : CellSize.Y;

    public float Pitch => Size + (IsHorizontal ? Padding.X : Padding.Y);

    public int RowsOf(int count) => (count + Sections - 1) / Sections;

    public float Along(int index) => Size * 0.5f + index / Sections * Pitch;

    public Vector2 PlaceOf(int index)
    {
        var across = Sections == 1 ? 0f : (CellSize.X * 0.5f + Padding.X) * (index % 2 == 0 ? 1f : -1f);
        return IsHorizontal ? new(Along(index), across) : new(-across, -Along(index));
    }

    public int RowAt(float along, int count) =>
        Maths.Clamp((int)MathF.Floor(((Pitch - Size) * 0.5f + along) / Pitch), 0, Math.Max(count - 1, 0) / Sections);

    /// <summary>The scale at which a cell shows an item whole; only one side is tested, the height first.</summary>
    public float ScaleToFit(Vector3 size) => size.Y > CellSize.Y ? CellSize.Y / size.Y : size.X > CellSize.X ? CellSize.X / size.X : 1f;

    /// <summary>Where in a scaled cell an item with these bounds goes.</summary>
    public Vector2 Align(Box3 bounds, float scale, ScrollView.AlignmentHorizontal horizontal, ScrollView.AlignmentVertical vertical)
    {
        var room = CellSize / scale * 0.5f - bounds.Extents.XY();
        return new(
            horizontal == ScrollView.AlignmentHorizontal.Origin ? 0f : ((int)horizontal - 1) * room.X - bounds.Center.X,
            vertical == ScrollView.AlignmentVertical.Origin ? 0f : ((int)vertical - 1) * room.Y - bounds.Center.Y);
    }
}
