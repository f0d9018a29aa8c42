namespace Velvet.BoardCore;

public static class Bezier
{
    /// <summary>A point of a curve that bends towards a control point: its start at 0, its end at 1.</summary>
    public static Vector3 Bezier2(Vector3 Start, Vector3 Control, Vector3 End, float t) => Numbers.Bezier(Start, Control, End, t);
}
