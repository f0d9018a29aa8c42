/*
 * Adds a button to the map's HUD and shows it only while BonusDataManager is running. The watching
 * component sits on an object of its own, so it can switch the button back on after switching it
 * off. It checks the state at creation and on every frame, and also keeps speech bubbles above the
 * button.
 */
using Velvet.HomeMap;

namespace Velvet.Activities;

/// <summary>The second, smaller Play of the map: to the extra levels, while these bring birds.</summary>
public sealed class BirdsButton : Component
{
    private const float Bottom = 312, Height = 112;

    public required PushButton Button { get; init; }

    public static void AddTo(SceneObject hud)
    {
        var button = new PushButton(
            "Birds", ButtonLook.Small(Tint.Blue), new() { Anchor = Vector2.Zero, Pivot = Vector2.Zero, Size = new(330, Height), AnchoredPosition = new(258, Bottom) })
        {
            Icon = "birds/yellow-sparrow",
            Key = "birds.go",
            Sound = "pluck",
        };
        button.Clicked.Add(static () =>
        {
            // Taps count only while the map is free. Visit then shows the invitation again or
            // offers the next extra level.
            if (MapScreen.Current is { IsFree: true }) BonusDataManager.Instance.Visit();
        });
        hud.Add(button);
        hud.Add(new SceneObject("Way to the birds", new RectTransform()) { new BirdsButton { Button = button } });
    }

    protected override void OnCreate() => Refresh();
    protected override void OnFrame() => Refresh();

    private void Refresh()
    {
        // While running, the space kept clear is raised to at least 312 + 112 = 424; a higher
        // value is left alone.
        var isRunning = BonusDataManager.Instance.IsRunning;
        if (Button.Item.Active != isRunning) Button.Item.Active = isRunning;
        // What people say stays above it.
        if (isRunning && BubbleExtension.KeptClear is { Buttons: < Bottom + Height } kept) BubbleExtension.KeptClear = kept with { Buttons = Bottom + Height };
    }
}
