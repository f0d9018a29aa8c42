namespace VelvetEngine;

/// <summary>What a rectangle asks of the row, column or grid that it stands in. Negative numbers leave it to the content.</summary>
public sealed class CellSize : Component
{
    private Vector2 min = new(-1, -1);
    private Vector2 preferred = new(-1, -1);
    private Vector2 grow;
    private bool isLeftOut;

    public Vector2 Min { get => min; set => Change(ref min, value); }
    public Vector2 Preferred { get => preferred; set => Change(ref preferred, value); }

    /// <summary>Its share of the room that is left when all cells have their preferred size.</summary>
    public Vector2 Grow { get => grow; set => Change(ref grow, value); }

    /// <summary>Layout neither places it nor keeps room for it.</summary>
    public bool IsLeftOut { get => isLeftOut; set => Change(ref isLeftOut, value); }

    private static void Change<T>(ref T field, T value)
    {
        field = value;
        Layouts.MarkStale();
    }
}
