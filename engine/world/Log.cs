using System;

namespace VelvetEngine;

public enum LogKind { Error, Assert, Warning, Log, Exception }

/// <summary>The world's log. Listeners hear message, stack and kind on the main thread.</summary>
public static class Log
{
    public static event Action<string, string, LogKind>? Written;

    public static void Info(object? message) => Write(LogKind.Log, message);
    public static void Warning(object? message) => Write(LogKind.Warning, message);
    public static void Error(object? message) => Write(LogKind.Error, message);

    /// <summary>An error that ended only the call it happened in.</summary>
    public static void Exception(Exception error) => Write(LogKind.Exception, error.Message, error.ToString());

    private static void Write(LogKind kind, object? message, string stack = "")
    {
        var text = message?.ToString() ?? "Null";
        var line = stack.Length > 0 ? stack : text;
        if (kind == LogKind.Log) Console.Out.WriteLine(line);
        else Console.Error.WriteLine($"{kind}: {line}");
        Written?.Invoke(text, stack, kind);
    }
}
