using Velvet.Foundation;
using VelvetEngine;

namespace Velvet.App;

/// <summary>Writes the errors of this run beside the player's files, so that they can be sent along with a question. It stays through all scenes.</summary>
public sealed class ExceptionLogger : Component
{
    public const string LogFileName = "exceptionLog.txt";

    private static string Path => $"{Folders.PlayerData}/{LogFileName}";

    protected override void OnCreate()
    {
        Scenes.Keep(Owner);
        Files.WriteText(Path, "");
    }

    protected override void OnEnabled() => Log.Written += Write;

    protected override void OnDisabled() => Log.Written -= Write;

    private static void Write(string message, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception)
            Files.Append(Path, $"Logged at: {DateTimeUtility.ToText(TimeUtil.GetNow())} - Log Desc: {message} -Trace: {stack} - Type: {kind}\n");
    }
}
