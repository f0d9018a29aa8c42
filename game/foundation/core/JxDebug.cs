/*
 * Passes messages to the engine's log as infos, warnings or errors. The variants with a format
 * fill it in first, and those with a colour then wrap the finished text in a tag.
 */
using System.Diagnostics;
using System.Globalization;

namespace Velvet.Foundation;

/// <summary>
/// The log that all of the game writes to. Errors are always written; calls for infos and warnings, their arguments included,
/// exist only in builds with the option <c>Jx_DEBUG_LOG</c>.
/// </summary>
public static class JxDebug
{
    /// <summary>
    /// Conditional goes by the symbols defined where the call is compiled, so the calling project
    /// must define this one. Arguments should have no side effects that the game needs.
    /// </summary>
    private const string Option = "Jx_DEBUG_LOG";

    /// <summary>
    /// The engine's log is named in full because plain Log means these methods inside this class.
    /// </summary>
    [Conditional(Option)]
    public static void Log(object? message) => VelvetEngine.Log.Info(message);

    [Conditional(Option)]
    public static void Log(Color color, string message) => VelvetEngine.Log.Info(ColorMessage(color, message));

    [Conditional(Option)]
    public static void LogFormat(string format, params object?[] args) => VelvetEngine.Log.Info(Format(format, args));

    [Conditional(Option)]
    public static void LogFormat(Color color, string format, params object?[] args) =>
        VelvetEngine.Log.Info(ColorMessage(color, format, args));

    [Conditional(Option)]
    public static void LogWarning(object? message) => VelvetEngine.Log.Warning(message);

    [Conditional(Option)]
    public static void LogWarning(Color color, string message) => VelvetEngine.Log.Warning(ColorMessage(color, message));

    [Conditional(Option)]
    public static void LogWarningFormat(string format, params object?[] args) => VelvetEngine.Log.Warning(Format(format, args));

    [Conditional(Option)]
    public static void LogWarningFormat(Color color, string format, params object?[] args) =>
        VelvetEngine.Log.Warning(ColorMessage(color, format, args));

    public static void LogError(object? message) => VelvetEngine.Log.Error(message);
    public static void LogError(Color color, string message) => VelvetEngine.Log.Error(ColorMessage(color, message));
    public static void LogErrorFormat(string format, params object?[] args) => VelvetEngine.Log.Error(Format(format, args));
    public static void LogErrorFormat(Color color, string format, params object?[] args) =>
        VelvetEngine.Log.Error(ColorMessage(color, format, args));

    /// <summary>The message in the colour tag of rich text; opacity does not count.</summary>
    public static string ColorMessage(Color color, string? message) =>
        $"<color=#{Byte(color.R):X2}{Byte(color.G):X2}{Byte(color.B):X2}>{message}</color>";

    /// <summary>
    /// Formats before wrapping, so the tag is not read as part of the format.
    /// </summary>
    public static string ColorMessage(Color color, string format, params object?[] args) => ColorMessage(color, Format(format, args));

    /// <summary>
    /// Writes 1.5 with a point whatever the player's language. A placeholder without an argument
    /// throws, so text with braces of its own belongs in the methods without a format.
    /// </summary>
    private static string Format(string format, object?[] args) => string.Format(CultureInfo.InvariantCulture, format, args);

    /// <summary>
    /// Cuts off the fraction: 0.5 gives 127.5, then 127, written 7F. Above 1 it wraps round: 2
    /// gives 510, which becomes 254.
    /// </summary>
    private static byte Byte(float channel) => unchecked((byte)(int)(channel * 255));
}
