namespace Velvet.App;

/// <summary>Writes the errors of this run beside the player's files, so that they can be sent along with a question. It stays through all scenes.</summary>
public sealed class ExceptionLogger : StagehandSingleton<ExceptionLogger>
{
    public const string LogFileName = "exceptionLog.txt";

    private static string Path => $"{Folders.PlayerData}/{LogFileName}";

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance == this) Enabled = Files.WriteText(Path, "");
    }

    protected override void OnEnabled() => Log.Written += Write;

    protected override void OnDisabled() => Log.Written -= Write;

    private void Write(string message, string stack, LogKind kind)
    {
        if (kind is not (LogKind.Error or LogKind.Exception)) return;
        // It stops at the first line that can't be written: else each failure would be logged as another error.
        Enabled = Files.Append(Path, $"Logged at: {DateTimeUtility.ToText(TimeUtil.GetNow())} - Log Desc: {message} -Trace: {stack} - Type: {kind}\n");
    }
}
