using System.Globalization;
using Popup;

namespace Velvet.Desktop.Gallery;

/// <summary>
/// Lists the steps of the start with the rows that they have read and their milliseconds, on the screen and in the log.
/// The list is hidden while a popup is open.
/// </summary>
internal sealed class StartLog : Component
{
    private int told;

    public required SceneObject Card { get; init; }
    public required Label Names { get; init; }
    public required Label Rows { get; init; }
    public required Label Times { get; init; }

    protected override void OnFrame()
    {
        Card.Active = PopupSystem.Instance is not { } popups || !popups.IsShowingPopup();
        var steps = StartSteps.Done;
        if (steps.Count == told) return;
        for (; told < steps.Count; told++) Log.Info($"{steps[told].Name,-24}{steps[told].Rows,6} rows {Milliseconds(steps[told].Time),8} ms");
        Names.Text = Lines(steps, "Step", static step => step.Name);
        Rows.Text = Lines(steps, "Rows", static step => step.Rows > 0 ? $"{step.Rows}" : "-");
        Times.Text = Lines(steps, "ms", static step => Milliseconds(step.Time));
    }

    protected override void OnSceneLoaded(Scene scene, bool alone)
    {
        if (scene.Name == GalleryScene.Name) World.Destroy(Owner);
    }

    private static string Lines(IReadOnlyList<StartStep> steps, string head, Func<StartStep, string> read) =>
        string.Join(
            '\n',
            steps.Select(read)
                .Prepend(head)
                .Append(read(new("Together", steps.Sum(static step => step.Rows), TimeSpan.FromTicks(steps.Sum(static step => step.Time.Ticks))))));

    private static string Milliseconds(TimeSpan time) => time.TotalMilliseconds.ToString("0.0", CultureInfo.InvariantCulture);
}
