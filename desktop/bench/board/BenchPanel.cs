using System;
using System.Collections.Generic;
using System.Linq;
using Velvet.Actions;
using Velvet.App;
using Velvet.Foundation;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Bench;

/// <summary>What each pool has created, parked and handed out, the counters that things fly to, and what a click on the board does.</summary>
internal sealed class BenchPanel : Component
{
    /// <summary>The log tells after so many breaks what was created.</summary>
    private const int LogInterval = 200;

    private const float TextSize = 23;

    private static readonly (BoardTool Tool, string Picture, float Turn)[] Tools =
    [
        (BoardTool.Break, "icons/hammer", 0),
        (BoardTool.Row, "icons/rocket", -45),
        (BoardTool.Column, "icons/rocket", 45),
        (BoardTool.Square, "icons/bomb", 0),
        (BoardTool.Colour, "pieces/rainbow", 0),
        (BoardTool.Goal, "icons/target", 0),
        (BoardTool.Coin, "icons/coin", 0),
    ];

    private readonly Dictionary<BoardTool, PushButton> buttons = [];
    private readonly Dictionary<BoardTool, (RectTransform Icon, Label Text, int Count)> counters = [];
    private readonly RectTransform list = new() { AnchorMin = new(0, 1), AnchorMax = new(1, 1), Pivot = new(0.5f, 1), SizeDelta = new(0, 290) };
    private readonly Label[] columns = new Label[8];
    private readonly Caption told = new("Told", TextLook.Words, Pinned(Alignment.UpperLeft, 40, -332, 460, 84), align: Alignment.MiddleLeft);
    private int[] shown = [];
    private int logged;

    public BoardTool Tool { get; private set; }
    public BenchBoard Board { get; set; } = null!;

    /// <summary>Where things fly that a tool collects.</summary>
    public Vector3 PlaceOf(BoardTool tool) => counters[tool].Icon.PointToWorld(counters[tool].Icon.Rect.Center);

    /// <summary>Something has arrived.</summary>
    public void Count(BoardTool tool)
    {
        var (icon, text, count) = counters[tool];
        counters[tool] = (icon, text, ++count);
        text.Text = $"{count}";
        icon.Owner.StopAllActions();
        icon.LocalScale = Vector3.One;
        icon.Owner.RunAction(EffectUtil.CreateJellyAction(icon.Owner, 0, 0.5f));
    }

    protected override void OnCreate()
    {
        Owner.Add(new Panel("Card", "kit/card", Pinned(Alignment.UpperCenter, 0, -8, 1030, 310))
        {
            new SceneObject("List", new RectTransform().Fill(0, 14, 0, 14))
            {
                new TouchArea(),
                new ClipArea(),
                new ScrollView { Content = list, Across = false },
                new SceneObject("Columns", list),
            },
        });
        for (var i = 0; i < columns.Length; i++)
        {
            var (half, column) = (i / 4 * 500, i % 4);
            columns[i] = new Label { Size = TextSize, Color = Palette.Plum, Wraps = false, Align = column == 0 ? Alignment.UpperLeft : Alignment.UpperRight };
            var (left, width) = column == 0 ? (30, 250) : (220 + column * 66, 60);
            list.Owner.Add(new SceneObject("Column", new RectTransform { AnchorMin = new(0, 0), AnchorMax = new(0, 1), Pivot = new(0, 0.5f), AnchoredPosition = new(half + left, 0), SizeDelta = new(width, 0) }) { columns[i] });
        }
        Owner.Add(told);
        AddCounter(BoardTool.Goal, "icons/target", -300);
        AddCounter(BoardTool.Coin, "icons/coin", -40);

        var tools = new SceneObject("Tools", Pinned(Alignment.LowerCenter, 0, 190, 1040, 210)) { new Row { Spacing = 14 } };
        foreach (var (tool, picture, turn) in Tools) tools.Add(buttons[tool] = NewButton(tool, picture, turn));
        Owner.Add(tools);
        Owner.Add(new PushButton("Map", ButtonLook.Small(Tint.Pink), Pinned(Alignment.LowerCenter, -202, 46, 380, 112)) { Text = "Enter map", Clicked = { EnterMap } });
        Owner.Add(new PushButton("Level", ButtonLook.Small(Tint.Pink), Pinned(Alignment.LowerCenter, 202, 46, 380, 112)) { Text = "Enter level", Clicked = { EnterLevel } });
        Choose(BoardTool.Break);
    }

    protected override void OnFirstFrame()
    {
        var game = GameManager_N.Instance!;
        game.LaunchComplete.Add(EnterLevel);
        if (game.isLaunched) EnterLevel();
        else game.Launch();
    }

    protected override void OnAfterFrame()
    {
        if (Clock.Step % 10 != 0 || SceneObjectPoolManager.instance is not { } manager) return;
        var pools = manager.Pools.ToArray();
        int[] numbers = [Board.Breaks, .. pools.SelectMany(static pool => new[] { pool.countAll, pool.countInactive, pool.countActive })];
        if (numbers.SequenceEqual(shown)) return;
        shown = numbers;
        var created = pools.Sum(static pool => pool.countAll);
        told.Label.Text = $"{Board.Breaks} broken, {created} created";
        if (Board.Breaks / LogInterval > logged)
        {
            logged = Board.Breaks / LogInterval;
            Log.Info($"{Board.Breaks} jellies broken, {created} objects created");
        }
        list.Height = (pools.Length / 2 + 2) * TextSize * 1.25f;
        for (var half = 0; half < 2; half++)
        {
            var part = pools.Where((_, i) => i % 2 == half).ToArray();
            Fill(half * 4, "pool", part, static pool => pool.path[(pool.path.LastIndexOf('/') + 1)..]);
            Fill(half * 4 + 1, "all", part, static pool => $"{pool.countAll}");
            Fill(half * 4 + 2, "free", part, static pool => $"{pool.countInactive}");
            Fill(half * 4 + 3, "used", part, static pool => $"{pool.countActive}");
        }
    }

    private static void EnterMap() => SceneObjectPoolManager.instance?.OnSceneLoad(PoolPlace.Map, null);
    private static void EnterLevel() => SceneObjectPoolManager.instance?.OnSceneLoad(PoolPlace.Level, null);

    private void Fill(int column, string title, SceneObjectPool[] pools, Func<SceneObjectPool, string> textOf) =>
        columns[column].Text = string.Join('\n', pools.Select(textOf).Prepend(title));

    private void AddCounter(BoardTool tool, string picture, float x)
    {
        var icon = new Icon("Icon", picture, Pinned(Alignment.MiddleLeft, -10, 0, 92, 92));
        var number = new Caption("Number", TextLook.WhiteNumber, new RectTransform().Fill(70, 0, 10, 0), "0");
        Owner.Add(new Panel("Counter", "kit/pill", Pinned(Alignment.UpperRight, x, -334, 210, 72)) { number, icon });
        counters[tool] = (icon.Rect, number.Label, 0);
    }

    private PushButton NewButton(BoardTool tool, string picture, float turn)
    {
        var icon = new Icon("Icon", picture, At(0, 20, 92, 92)) { Rect = { LocalAngles = new(0, 0, turn) } };
        return new($"{tool}", ButtonLook.Booster(isChosen: false), new RectTransform { Size = new(134, 186) })
        {
            Clicked = { () => Choose(tool) },
            Inside = { icon, new Caption("Name", TextLook.Words with { Size = 28 }, Pinned(Alignment.LowerCenter, 0, 14, 130, 40), $"{tool}") },
        };
    }

    private void Choose(BoardTool tool)
    {
        Tool = tool;
        foreach (var (other, button) in buttons) button.Look = ButtonLook.Booster(other == tool);
    }
}
