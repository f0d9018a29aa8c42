/*
 * Puts a stopwatch button on the map that shows or hides a small text field, whose text becomes
 * Clock.TimeScale. The part is active only if GameManager_N.IsCheat holds when it is built. As the
 * scale is shared state, the nested Reset component sets it to 1 again when this part is switched
 * off.
 */
using System.Globalization;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>Lets those who make the game see the map slower or faster: 0 stands still, 1 is as usual.</summary>
public sealed class TimeScaleField : Part
{
    private const int MostLetters = 4;

    private readonly TextField field = new("Scale", Pinned(Alignment.MiddleLeft, -250, 0, 230, 100), "workshop.speed", MostLetters);

    public TimeScaleField(RectTransform place) : base("Speed", place)
    {
        Item.Active = GameManager_N.IsCheat;
        field.Item.Active = false;
        field.Field.Changed.Add(Apply);
        Add(new PushButton("Button", ButtonLook.Side, new RectTransform().Fill())
        {
            Icon = "icons/stopwatch",
            Clicked = { () => showUICheat(!field.Item.Active) },
        });
        Add(field);
        Add(new Reset());
    }

    public void showUICheat(bool show) => field.Item.Active = show && GameManager_N.IsCheat;

    private static void Apply(string text)
    {
        // Half-typed text such as "-" or an empty field keeps the last speed, and so do negative
        // or infinite numbers. The invariant culture makes "0.5" half speed everywhere.
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var scale) && scale >= 0 && float.IsFinite(scale))
            Clock.TimeScale = scale;
    }

    /// <summary>Other screens run as fast as ever.</summary>
    private sealed class Reset : Component
    {
        protected override void OnDisabled() => Clock.TimeScale = 1;
    }
}
