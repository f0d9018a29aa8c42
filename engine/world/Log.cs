using System.Diagnostics;
using System.Globalization;
using System.IO;

namespace VelvetEngine;

public enum LogKind { Error, Assert, Warning, Log, Exception }

/// <summary>
/// The world's log. Texts are printed as they are, braces too. A build without the constant LOG leaves out info and warning calls
/// together with their arguments.
/// </summary>
public static class Log
{
    private static bool isTelling;

    /// <summary>Hears message, stack and kind of each line on the main thread.</summary>
    public static event Action<string, string, LogKind>? Written;

    [Conditional("LOG")]
    public static void Info(object? message) => Write(LogKind.Log, message);

    [Conditional("LOG")]
    public static void Warning(object? message) => Write(LogKind.Warning, message);

    public static void Error(object? message) => Write(LogKind.Error, message);

    /// <summary>Writes a text with places for values, such as "{0} of {1}".</summary>
    public static void Format(LogKind kind, string format, params ReadOnlySpan<object?> values) =>
        Write(kind, string.Format(CultureInfo.InvariantCulture, format, values));

    /// <summary>An error that ended only the call it happened in.</summary>
    public static void Exception(Exception error) => Write(LogKind.Exception, error.Message, error.ToString());

    private static void Write(LogKind kind, object? message, string stack = "")
    {
        var text = message?.ToString() ?? "Null";
        var line = stack.Length > 0 ? stack : text;
        Print(kind == LogKind.Log ? Console.Out : Console.Error, kind == LogKind.Log ? line : $"{kind}: {line}");
        if (Written is null) return;
        if (MainThread.IsCurrent) Tell(text, stack, kind);
        else MainThread.Post(() => Tell(text, stack, kind));
    }

    private static void Print(System.IO.TextWriter output, string line)
    {
        try
        {
            output.WriteLine(line);
        }
        catch (IOException)
        {
            // The output goes to a file on a disk that is full. What cannot be logged is left out.
        }
    }

    private static void Tell(string text, string stack, LogKind kind)
    {
        // What listeners write themselves is only printed: they would hear it for ever.
        if (isTelling) return;
        isTelling = true;
        foreach (var listener in Delegate.EnumerateInvocationList(Written))
        {
            try
            {
                listener(text, stack, kind);
            }
            catch (Exception error)
            {
                Exception(error);
            }
        }
        isTelling = false;
    }
}
