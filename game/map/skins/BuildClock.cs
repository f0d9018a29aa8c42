namespace Velvet.HomeMap;

/// <summary>Writes on the label beside it how long a task is still being built.</summary>
public sealed class BuildClock : Component
{
    private int shown = -1;

    public required string Task { get; init; }

    protected override void OnFrame()
    {
        if (UserModel.Current is not { } user || Builders.TimeLeft(user.GetTaskInfo(Task)) is var left && left == shown) return;
        shown = left;
        Get<Label>()!.Text = StringUtil.FormatTime(left);
    }
}
