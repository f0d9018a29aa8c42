/*
 * Gives Transform short calls for changing its vectors, in five groups: Position, LocalPosition,
 * LocalScale, Angles and LocalAngles. Each group has the same shape, with a Set and an Add for
 * three numbers at once and for one axis. The methods keep no state of their own and do not call
 * one another; each assigns a whole vector to the property. Set replaces numbers and Add builds on
 * the present ones, so repeating an Add changes the object again.
 */
namespace tallowkit;

/// <summary>Sets or changes one number or all three of an object's place, size or turn.</summary>
public static class TransformExtension
{
    public static void SetPosition(this Transform t, float x, float y, float z) => t.Position = new(x, y, z);
    /// <summary>
    /// The other two numbers are read and written back as they were: from (1, 2, 3), an x of 5
    /// gives (5, 2, 3).
    /// </summary>
    public static void SetPositionX(this Transform t, float x) => t.Position = t.Position.WithX(x);
    public static void SetPositionY(this Transform t, float y) => t.Position = t.Position.WithY(y);
    public static void SetPositionZ(this Transform t, float z) => t.Position = t.Position.WithZ(z);
    /// <summary>
    /// One read and one write serve all three axes, where three calls for single axes would take
    /// three of each.
    /// </summary>
    public static void AddPosition(this Transform t, float x, float y, float z) => t.Position += new Vector3(x, y, z);
    /// <summary>
    /// The zeros leave the other axes alone: from (1, 2, 3), an x of 5 gives (6, 2, 3).
    /// </summary>
    public static void AddPositionX(this Transform t, float x) => t.Position += new Vector3(x, 0, 0);
    public static void AddPositionY(this Transform t, float y) => t.Position += new Vector3(0, y, 0);
    public static void AddPositionZ(this Transform t, float z) => t.Position += new Vector3(0, 0, z);

    /// <summary>
    /// The numbers must be meant for LocalPosition; one taken from Position belongs in SetPosition.
    /// </summary>
    public static void SetLocalPosition(this Transform t, float x, float y, float z) => t.LocalPosition = new(x, y, z);
    public static void SetLocalPositionX(this Transform t, float x) => t.LocalPosition = t.LocalPosition.WithX(x);
    public static void SetLocalPositionY(this Transform t, float y) => t.LocalPosition = t.LocalPosition.WithY(y);
    public static void SetLocalPositionZ(this Transform t, float z) => t.LocalPosition = t.LocalPosition.WithZ(z);
    public static void AddLocalPosition(this Transform t, float x, float y, float z) => t.LocalPosition += new Vector3(x, y, z);
    public static void AddLocalPositionX(this Transform t, float x) => t.LocalPosition += new Vector3(x, 0, 0);
    public static void AddLocalPositionY(this Transform t, float y) => t.LocalPosition += new Vector3(0, y, 0);
    public static void AddLocalPositionZ(this Transform t, float z) => t.LocalPosition += new Vector3(0, 0, z);

    public static void SetLocalScale(this Transform t, float x, float y, float z) => t.LocalScale = new(x, y, z);
    public static void SetLocalScaleX(this Transform t, float x) => t.LocalScale = t.LocalScale.WithX(x);
    public static void SetLocalScaleY(this Transform t, float y) => t.LocalScale = t.LocalScale.WithY(y);
    public static void SetLocalScaleZ(this Transform t, float z) => t.LocalScale = t.LocalScale.WithZ(z);
    /// <summary>
    /// Adds to the scale and does not multiply it: 0.5 on a scale of 2 gives 2.5, not 1. An
    /// argument of 0 therefore keeps an axis as it is.
    /// </summary>
    public static void AddLocalScale(this Transform t, float x, float y, float z) => t.LocalScale += new Vector3(x, y, z);
    public static void AddLocalScaleX(this Transform t, float x) => t.LocalScale += new Vector3(x, 0, 0);
    public static void AddLocalScaleY(this Transform t, float y) => t.LocalScale += new Vector3(0, y, 0);
    public static void AddLocalScaleZ(this Transform t, float z) => t.LocalScale += new Vector3(0, 0, z);

    public static void SetEulerAngles(this Transform t, float x, float y, float z) => t.Angles = new(x, y, z);
    public static void SetEulerAnglesX(this Transform t, float x) => t.Angles = t.Angles.WithX(x);
    public static void SetEulerAnglesY(this Transform t, float y) => t.Angles = t.Angles.WithY(y);
    public static void SetEulerAnglesZ(this Transform t, float z) => t.Angles = t.Angles.WithZ(z);
    /// <summary>
    /// Adds angle by angle. This is not the same as carrying out one turn after another, which can
    /// end differently once more than one axis is involved.
    /// </summary>
    public static void AddEulerAngles(this Transform t, float x, float y, float z) => t.Angles += new Vector3(x, y, z);
    public static void AddEulerAnglesX(this Transform t, float x) => t.Angles += new Vector3(x, 0, 0);
    public static void AddEulerAnglesY(this Transform t, float y) => t.Angles += new Vector3(0, y, 0);
    public static void AddEulerAnglesZ(this Transform t, float z) => t.Angles += new Vector3(0, 0, z);

    public static void SetLocalEulerAngles(this Transform t, float x, float y, float z) => t.LocalAngles = new(x, y, z);
    public static void SetLocalEulerAnglesX(this Transform t, float x) => t.LocalAngles = t.LocalAngles.WithX(x);
    public static void SetLocalEulerAnglesY(this Transform t, float y) => t.LocalAngles = t.LocalAngles.WithY(y);
    public static void SetLocalEulerAnglesZ(this Transform t, float z) => t.LocalAngles = t.LocalAngles.WithZ(z);
    /// <summary>
    /// Like AddEulerAngles a plain sum of numbers, but read from and written to LocalAngles.
    /// </summary>
    public static void AddLocalEulerAngles(this Transform t, float x, float y, float z) => t.LocalAngles += new Vector3(x, y, z);
    public static void AddLocalEulerAnglesX(this Transform t, float x) => t.LocalAngles += new Vector3(x, 0, 0);
    public static void AddLocalEulerAnglesY(this Transform t, float y) => t.LocalAngles += new Vector3(0, y, 0);
    public static void AddLocalEulerAnglesZ(this Transform t, float z) => t.LocalAngles += new Vector3(0, 0, z);
}
