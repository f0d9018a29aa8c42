using Velvet.Sessions;

namespace Velvet.Developer;

/// <summary>Shows each new error of the log on the screen, for those who make the game.</summary>
public sealed class VantorPerformanceHelper : StagehandSingleton<VantorPerformanceHelper>
{
    private (string Condition, string StackTrace) last;

    /// <summary>The same line shows once, however often it comes.</summary>
    public void OnLogMessageReceived(string condition, string stackTrace, LogKind type)
    {
        if (type is not (LogKind.Error or LogKind.Exception) || condition.Length == 0 || last == (condition, stackTrace)) return;
        last = (condition, stackTrace);
        if (!GameManager_N.IsCheat) return;
        if (ErrorBox.current is null) Templates.Copy(ErrorBox.Path);
        ErrorBox.current?.Show($"{condition}\n{stackTrace}");
    }

    protected override void OnEnabled() => Log.Written += OnLogMessageReceived;
    protected override void OnDisabled() => Log.Written -= OnLogMessageReceived;
}
