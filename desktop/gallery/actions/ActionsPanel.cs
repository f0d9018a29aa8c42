using System;
using System.Collections.Generic;
using System.Linq;
using JxCore;
using Velvet.Actions;
using Velvet.Foundation;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>The counter, the pages and the buttons that take hold of all running actions.</summary>
internal sealed class ActionsPanel : Component
{
    private const string CounterKey = nameof(ModelPropKey.UserCash);
    private const float FlightTime = 0.8f;

    private static readonly Color Plum = Color.Hex("7B2D6B");

    private readonly Label counter = new() { Text = "0", Size = 54, Font = Fonts.Title };
    private readonly RectTransform goal = RectTransform.Pinned(Alignment.MiddleLeft, -14, 6, 116, 116);
    private readonly Choices pages = new();
    private readonly (Key Key, string Name, string Picture, Action Act)[] keys;
    private List<SceneObject>? paused;
    private SceneObject source = null!;
    private SceneObject bomb = null!;
    private int collected;

    public ActionsPanel() => keys =
    [
        (Key.Space, "Pause", "kit/glyph-pause", TogglePause),
        (Key.Left, "Slower", "kit/glyph-minus", () => ChangeSpeed(0.5f)),
        (Key.Right, "Faster", "kit/glyph-plus", () => ChangeSpeed(2)),
        (Key.End, "Stop", "kit/glyph-close", Stop),
        (Key.Home, "Again", "kit/glyph-retry", Restart),
    ];

    public required SceneObject[] Pages { get; init; }

    protected override void OnCreate()
    {
        Owner.Add(new SceneObject("Counter", RectTransform.Pinned(Alignment.UpperRight, -40, -50, 270, 96))
        {
            new Image { Sprite = Resources.Picture("kit/pill") },
            new SceneObject("Number", new RectTransform().Fill(90, 0, 20, 0)) { counter },
            new SceneObject("Goal", goal) { new Image { Sprite = Resources.Picture("pieces/strawberry"), KeepsAspect = true } },
        });
        Owner.Add(Choices.New(RectTransform.Pinned(Alignment.UpperLeft, 20, -40, 460, 116), pages));
        var row = new SceneObject("Buttons", new RectTransform().Fill(20, 20, 20, 20)) { new Row { Spacing = 14 } };
        Owner.Add(new SceneObject("Card", RectTransform.Pinned(Alignment.LowerCenter, 0, 36, 1000, 250)) { new Image { Sprite = Resources.Picture("kit/card") }, row });
        row.Add(source = Button("Collect", "pieces/strawberry", Collect));
        row.Add(Button("Fail", "icons/bomb", Fail));
        foreach (var (key, name, picture, act) in keys) row.Add(Button(name, picture, act, key.ToString()));
        bomb = row.Find("Fail/Button/Picture")!;
        ModelBinder.BindProp(CounterKey, ShowCollected);
    }

    protected override void OnFirstFrame()
    {
        pages.Chose = name =>
        {
            foreach (var page in Pages) page.Active = page.Name == name;
        };
        pages.Fill([.. Pages.Select(static page => page.Name)]);
    }

    protected override void OnFrame()
    {
        foreach (var (key, _, _, act) in keys)
            if (Pointer.Pressed(key)) act();
    }

    protected override void OnDestroyed() => ModelBinder.UnbindProp(CounterKey, ShowCollected);

    /// <summary>The model changes at once, the view when the piece has arrived.</summary>
    private void Collect()
    {
        var piece = new SceneObject("Strawberry", RectTransform.At(0, 0, 116, 116)) { new Image { Sprite = Resources.Picture("pieces/strawberry"), KeepsAspect = true, TakesTouches = false } };
        Owner.Add(piece);
        piece.Transform.Position = source.Transform.Position;
        var flight = EffectUtil.CreateBesizeAction(Transform, piece.Transform.Position, goal.Position, FlightTime, new(30, 50, -0.3f, -0.2f), new(30, 40, 0.4f, 0.5f));
        piece.RunActions(new JxEaseSineIn(flight), new JxDestroy(0));
        ModelBinder.OnPropChanged(CounterKey, ++collected, FlightTime);
    }

    private void ShowCollected(object? number)
    {
        counter.Text = $"{number}";
        goal.Owner.StopAllActions();
        goal.LocalScale = Vector3.One;
        goal.Owner.RunAction(EffectUtil.CreateJellyAction(goal.Owner, 0, 0.6f));
    }

    private void Fail() => bomb.RunActions(
        new JxJumpBy(0.3f, default, 40, 1),
        new JxCallFunc(static () => throw new InvalidOperationException("This callback fails on purpose")));

    private void TogglePause()
    {
        if (JxActionManager.Instance is not { } manager) return;
        if (paused is null)
        {
            paused = manager.PauseAllRunningActions();
            return;
        }
        manager.ResumeTargets(paused);
        paused = null;
    }

    private static void ChangeSpeed(float factor) => Clock.TimeScale = Math.Clamp(Clock.TimeScale * factor, 0.125f, 4);

    private static void Stop()
    {
        foreach (var tile in World.All<ActionTile>(inactiveToo: true)) tile.Stop();
    }

    private static void Restart()
    {
        foreach (var tile in World.All<ActionTile>(inactiveToo: true)) tile.Restart();
    }

    private static SceneObject Button(string name, string picture, Action clicked, string key = "")
    {
        var face = new Image { Sprite = Resources.Picture("kit/round-cream") };
        var isGlyph = picture.Contains("glyph");
        return new(name, new RectTransform { Size = new(124, 190) })
        {
            new SceneObject("Button", RectTransform.Pinned(Alignment.UpperCenter, 0, -6, 118, 118))
            {
                face,
                new Button { Looks = { new PictureLook { Target = face, Normal = face.Sprite, Pressed = Resources.Picture("kit/round-cream-pressed") } }, Clicked = { clicked } },
                new SceneObject("Picture", RectTransform.At(0, 0, isGlyph ? 56 : 80, isGlyph ? 56 : 80))
                {
                    new Image { Sprite = Resources.Picture(picture), KeepsAspect = true, TakesTouches = false, Color = isGlyph ? Plum : Color.White },
                },
            },
            new SceneObject("Name", RectTransform.Pinned(Alignment.LowerCenter, 0, 14, 150, 44)) { new Label { Text = name, Size = 32, Color = Plum } },
            new SceneObject("Key", RectTransform.Pinned(Alignment.LowerCenter, 0, -14, 150, 36)) { new Label { Text = key, Size = 24, Color = Color.Hex("C08CAE") } },
        };
    }
}
