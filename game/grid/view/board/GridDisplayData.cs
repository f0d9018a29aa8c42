namespace Velvet.GridCore;

/// <summary>What is drawn over what. Things that fly over the board lie in an order of their own.</summary>
public static class GridDisplayData
{
    public const string AboveGrid_SortingLayer = "AboveGrid";

    public const int SortingOrder_Flying_Element_For_Lawnmower = -30;

    /// <summary>Tickets fly as keys do.</summary>
    public const int SortingOrder_Flying_Key_For_Door = -40;
    public const int SortingOrder_Flying_Element_For_Purple_Box = -60;

    /// <summary>A mouse that runs from cell to cell lies so far in front of them.</summary>
    public const float MOUSE_MOVE_Z_OFFSET = -0.01f;
}
