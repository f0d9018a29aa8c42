namespace Velvet.BoardCore;

public static class Bezier
{
    /// <summary>A point of the curve that leaves for the control point and arrives from there; the ends are 0 and 1.</summary>
    public static Vector3 Bezier2(Vector3 Start, Vector3 Control, Vector3 End, float t) => Numbers.Bezier(Start, Control, End, t);
}
