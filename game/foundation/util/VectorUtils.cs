using System.Globalization;

namespace Velvet.Foundation;

/// <summary>Places and turns that are written as texts, such as "(0.5, 2, 0)".</summary>
public static class VectorUtils
{
    public static Vector3 StringToPosition(string str) => Numbers(str) is [var x, var y, var z, ..] ? new(x, y, z) : throw Unreadable(str);

    /// <summary>In the order x, y, z, w.</summary>
    public static Quaternion StringToQuaternion(string str) => Numbers(str) is [var x, var y, var z, var w, ..] ? new(x, y, z, w) : throw Unreadable(str);

    /// <summary>The same as <see cref="StringToPosition"/>, with both forms in the log.</summary>
    public static Vector3 ToVector3(string sVector)
    {
        JxDebug.LogError("start string: " + sVector);
        var result = StringToPosition(sVector);
        JxDebug.LogError("result: " + result);
        return result;
    }

    private static float[] Numbers(string text) =>
        [.. text.Replace("(", "").Replace(")", " ").Split(',').Select(static number => float.Parse(number, CultureInfo.InvariantCulture))];

    private static FormatException Unreadable(string text) => new($"\"{text}\" has too few numbers");
}
