using System.Globalization;

namespace Velvet.Foundation;

/// <summary>Places that are written as texts.</summary>
public static class VectorUtils
{
    /// <summary>Reads "(0.5, 2, 0)".</summary>
    public static Vector3 StringToPosition(string str)
    {
        var parts = str.Replace("(", "").Replace(")", " ").Split(',');
        return new(Number(parts[0]), Number(parts[1]), Number(parts[2]));
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
