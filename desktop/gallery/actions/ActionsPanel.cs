/*
 * Controls the pages of action tiles and demonstrates a counter fed by flying pieces. One table,
 * keys, supplies both the buttons and the keyboard, so the two run the same methods. Pausing goes
 * through the action manager, speed through the global clock, and stopping or restarting through
 * each ActionTile in the world. OnCreate binds the counter to the model; OnDestroyed unbinds it
 * and resets the clock, as both reach beyond this panel.
 */
using JxCore;
using Velvet.Actions;
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>The counter, the pages and the buttons that take hold of all running actions.</summary>
internal sealed class ActionsPanel : Component
{
    private const string CounterKey = nameof(ModelPropKey.UserCash);
    private const string Berry = "pieces/strawberry";
    /// <summary>
    /// Serves as the length of the flight and as the delay given to the counter, which keeps the
    /// two together.
    /// </summary>
    private const float FlightTime = 0.8f;

    private readonly ArrivalCounter counter = new("Counter", Berry, Pinned(Alignment.UpperRight, -40, -50, 270, 96));
    private readonly Icon source = new("Source", Berry, At(0, 0, 76, 76));
    private readonly Icon bomb = new("Bomb", "icons/bomb", At(0, 0, 80, 80));
    private readonly (Key Key, string Name, string Picture, Action Act)[] keys;
    /// <summary>
    /// Null while nothing is held; otherwise the objects that the last pause stopped, kept for
    /// resuming exactly those.
    /// </summary>
    private List<SceneObject>? paused;
    private int collected;

    /// <summary>
    /// Filled in the constructor because TogglePause belongs to the instance, which a field
    /// initialiser may not refer to.
    /// </summary>
    public ActionsPanel() => keys =
    [
        (Key.Space, "Pause", "kit/glyph-pause", TogglePause),
        (Key.Left, "Slower", "kit/glyph-minus", static () => ChangeSpeed(0.5f)),
        (Key.Right, "Faster", "kit/glyph-plus", static () => ChangeSpeed(2)),
        (Key.End, "Stop", "kit/glyph-close", Stop),
        (Key.Home, "Again", "kit/glyph-retry", Restart),
    ];

    /// <summary>
    /// In the order of the tabs, as ShowPage compares a tab's number with the place in this array.
    /// </summary>
    public required SceneObject[] Pages { get; init; }

    protected override void OnCreate()
    {
        var row = new SceneObject("Buttons", new RectTransform().Fill(20, 20, 20, 20))
        {
            new Row(),
            Button("Collect", "", Collect, source),
            Button("Fail", "", Fail, bomb),
        };
        foreach (var (key, name, picture, act) in keys) row.Add(Button(
            name, key.ToString(), act, new("Glyph", picture, At(0, 0, 56, 56)) { Image = { Color = Palette.Plum } }));
        Owner.Add(new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 36, 1000, 250)) { row });
        Owner.Add(new TabRow("Pages", Pinned(Alignment.UpperLeft, 30, -46, 640, 104), "Eases", "Actions", "More") { Changed = { ShowPage } });
        Owner.Add(counter);
        // Leaves the first page active and switches the others off, to match the tabs from the
        // start.
        ShowPage(0);
        ModelBinder.BindProp(CounterKey, counter.Show);
    }

    protected override void OnFrame()
    {
        foreach (var (key, _, _, act) in keys)
            if (Pointer.Pressed(key)) act();
    }

    protected override void OnDestroyed()
    {
        // The time scale is global: without this, a speed chosen here would carry over to the next
        // page.
        Clock.TimeScale = 1;
        ModelBinder.UnbindProp(CounterKey, counter.Show);
    }

    private void ShowPage(int number)
    {
        for (var i = 0; i < Pages.Length; i++) Pages[i].Active = i == number;
    }

    /// <summary>The model changes at once, the view when the piece has arrived.</summary>
    private void Collect()
    {
        var piece = new Icon("Flying", Berry, At(0, 0, 116, 116));
        Owner.Add(piece);
        // Takes over the position of the icon on the button, so that the piece seems to leave from
        // there.
        piece.Rect.Position = source.Rect.Position;
        var flight =
            EffectUtil.CreateBesizeAction(Transform, piece.Rect.Position, counter.Goal, FlightTime, new(30, 50, -0.3f, -0.2f), new(30, 40, 0.4f, 0.5f));
        piece.Item.RunActions(new JxEaseSineIn(flight), new JxDestroy(0));
        // Reports this panel's own count. Two quick clicks send 1 and 2, each with its own piece
        // and delay.
        ModelBinder.OnPropChanged(CounterKey, ++collected, FlightTime);
    }

    /// <summary>
    /// The exception comes from inside the running sequence, 0.3 seconds after the click and not in
    /// the click itself, so it shows what a failing callback does to running actions.
    /// </summary>
    private void Fail() => bomb.Item.RunActions(
        new JxJumpBy(0.3f, default, 40, 1),
        new JxCallFunc(static () => throw new InvalidOperationException("This callback fails on purpose")));

    private void TogglePause()
    {
        if (JxActionManager.Instance is not { } manager) return;
        if (paused is null)
        {
            // Holds what runs at this moment. A piece started later isn't in the list and moves
            // on.
            paused = manager.PauseAllRunningActions();
            return;
        }
        manager.ResumeTargets(paused);
        paused = null;
    }

    /// <summary>
    /// Halves or doubles within limits. From 1, three steps down reach 0.125 and two steps up reach
    /// 4; further presses change nothing. As the steps are powers of two, going back arrives at
    /// exactly 1.
    /// </summary>
    private static void ChangeSpeed(float factor) => Clock.TimeScale = Math.Clamp(Clock.TimeScale * factor, 0.125f, 4);

    private static void Stop()
    {
        // Includes the tiles of hidden pages, so that switching tabs afterwards doesn't bring up
        // pieces still in motion.
        foreach (var tile in World.All<ActionTile>(inactiveToo: true)) tile.Stop();
    }

    private static void Restart()
    {
        foreach (var tile in World.All<ActionTile>(inactiveToo: true)) tile.Restart();
    }

    private static NamedButton Button(string name, string key, Action clicked, Icon icon) => new(name)
    {
        Button = { Clicked = { clicked }, Inside = { icon } },
        Inside = { new Caption("Key", TextLook.Small with { Size = 24 }, Pinned(Alignment.LowerCenter, 0, -14, 150, 36), key) },
    };
}
