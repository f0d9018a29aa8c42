using System;
using System.Collections.Generic;
using System.Linq;
using Velvet.Actions;
using Velvet.App;
using Velvet.Foundation;
using VelvetEngine;

namespace Velvet.Desktop.Bench;

/// <summary>What each pool has created, parked and handed out, the counters that things fly to, and what a click on the board does.</summary>
internal sealed class BenchPanel : Component
{
    /// <summary>The log tells after so many breaks what was created.</summary>
    private const int LogInterval = 200;

    private const float TextSize = 23;

    private static readonly Color Plum = Color.Hex("7B2D6B");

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

    private readonly List<(BoardTool Tool, Image Face)> faces = [];
    private readonly Dictionary<BoardTool, (RectTransform Icon, Label Text, int Count)> counters = [];
    private readonly RectTransform list = new() { AnchorMin = new(0, 1), AnchorMax = new(1, 1), Pivot = new(0.5f, 1), SizeDelta = new(0, 290) };
    private readonly Label[] columns = new Label[8];
    private readonly Label told = new() { Size = 34, Color = Plum, Align = Alignment.MiddleLeft };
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
        var card = new SceneObject("Card", RectTransform.Pinned(Alignment.UpperCenter, 0, -8, 1030, 310))
        {
            new Image { Sprite = Resources.Picture("kit/card") },
            new SceneObject("List", new RectTransform().Fill(0, 14, 0, 14))
            {
                new TouchArea(),
                new ClipArea(),
                new ScrollView { Content = list, Across = false },
                new SceneObject("Columns", list),
            },
        };
        for (var i = 0; i < columns.Length; i++)
        {
            var (half, column) = (i / 4 * 500, i % 4);
            columns[i] = new Label { Size = TextSize, Color = Plum, Wraps = false, Align = column == 0 ? Alignment.UpperLeft : Alignment.UpperRight };
            var (left, width) = column == 0 ? (30, 250) : (220 + column * 66, 60);
            list.Owner.Add(new SceneObject("Column", new RectTransform { AnchorMin = new(0, 0), AnchorMax = new(0, 1), Pivot = new(0, 0.5f), AnchoredPosition = new(half + left, 0), SizeDelta = new(width, 0) }) { columns[i] });
        }
        Owner.Add(card);
        Owner.Add(new SceneObject("Told", RectTransform.Pinned(Alignment.UpperLeft, 40, -332, 460, 84)) { told });
        AddCounter(BoardTool.Goal, "icons/target", -300);
        AddCounter(BoardTool.Coin, "icons/coin", -40);

        var tools = new SceneObject("Tools", RectTransform.Pinned(Alignment.LowerCenter, 0, 190, 1040, 210)) { new Row { Spacing = 14 } };
        foreach (var (tool, picture, turn) in Tools) tools.Add(ToolCard(tool, picture, turn));
        Owner.Add(tools);
        var places = new SceneObject("Places", RectTransform.Pinned(Alignment.LowerCenter, 0, 40, 1040, 130)) { new Row { Spacing = 24 } };
        places.Add(TextButton("enter map", static () => SceneObjectPoolManager.instance?.OnSceneLoad(PoolPlace.Map, null)));
        places.Add(TextButton("enter level", EnterLevel));
        Owner.Add(places);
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
        told.Text = $"{Board.Breaks} broken, {created} created";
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

    private static void EnterLevel() => SceneObjectPoolManager.instance?.OnSceneLoad(PoolPlace.Level, null);

    private void Fill(int column, string title, SceneObjectPool[] pools, Func<SceneObjectPool, string> textOf) =>
        columns[column].Text = string.Join('\n', pools.Select(textOf).Prepend(title));

    private void AddCounter(BoardTool tool, string picture, float x)
    {
        var icon = RectTransform.Pinned(Alignment.MiddleLeft, -10, 0, 92, 92);
        var text = new Label { Text = "0", Size = 44, Font = Fonts.Title };
        Owner.Add(new SceneObject("Counter", RectTransform.Pinned(Alignment.UpperRight, x, -334, 210, 72))
        {
            new Image { Sprite = Resources.Picture("kit/pill") },
            new SceneObject("Number", new RectTransform().Fill(70, 0, 10, 0)) { text },
            new SceneObject("Icon", icon) { new Image { Sprite = Resources.Picture(picture), KeepsAspect = true } },
        });
        counters[tool] = (icon, text, 0);
    }

    private SceneObject ToolCard(BoardTool tool, string picture, float turn)
    {
        var face = new Image();
        faces.Add((tool, face));
        var icon = RectTransform.At(0, 20, 92, 92);
        icon.LocalAngles = new(0, 0, turn);
        return new($"{tool}", new RectTransform { Size = new(134, 186) })
        {
            face,
            new Button { Clicked = { () => Choose(tool) } },
            new SceneObject("Icon", icon) { new Image { Sprite = Resources.Picture(picture), KeepsAspect = true, TakesTouches = false } },
            new SceneObject("Name", RectTransform.Pinned(Alignment.LowerCenter, 0, 14, 130, 40)) { new Label { Text = $"{tool}".ToLowerInvariant(), Size = 28, Color = Plum } },
        };
    }

    private void Choose(BoardTool tool)
    {
        Tool = tool;
        foreach (var (other, face) in faces) face.Sprite = Resources.Picture(other == tool ? "kit/booster-on" : "kit/booster");
    }

    private static SceneObject TextButton(string text, Action clicked)
    {
        var face = new Image { Sprite = Resources.Picture("kit/small-button-pink") };
        return new(text, new RectTransform { Size = new(380, 106) })
        {
            face,
            new Button { Looks = { new PictureLook { Target = face, Normal = face.Sprite, Pressed = Resources.Picture("kit/small-button-pink-pressed") } }, Clicked = { clicked } },
            new SceneObject("Text", new RectTransform().Fill()) { new Label { Text = text, Size = 42, Font = Fonts.Title } },
        };
    }
}
