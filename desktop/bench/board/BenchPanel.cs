/*
 * Shows the state of the pools above the board and holds the tool that BenchBoard reads when a
 * cell is released. OnCreate builds the table, the counters and the buttons; OnFirstFrame launches
 * the game and enters the level's pools once that is complete. After that, OnAfterFrame compares
 * the pools' numbers with those shown last and rewrites the texts only if something changed.
 * BenchBoard must set Board before the first of these comparisons, which it does in its own
 * OnCreate.
 */
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Bench;

/// <summary>What the pools hold, the counters that things fly to, and the choice of what a click on the board does.</summary>
internal sealed class BenchPanel : Component
{
    /// <summary>The log tells after so many breaks what was created.</summary>
    private const int LogInterval = 200;

    /// <summary>
    /// The order here is the order of the buttons in the row. One rocket picture serves both rows
    /// and columns, turned by 45 degrees one way or the other.
    /// </summary>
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
    /// <summary>
    /// Only tools that collect something have a counter; PlaceOf and Count throw a
    /// KeyNotFoundException for any other tool.
    /// </summary>
    private readonly Dictionary<BoardTool, ArrivalCounter> counters = new()
    {
        [BoardTool.Goal] = new("Goals", "icons/target", Pinned(Alignment.UpperRight, -300, -334, 210, 72)),
        [BoardTool.Coin] = new("Coins", "icons/coin", Pinned(Alignment.UpperRight, -40, -334, 210, 72)),
    };
    private readonly Dictionary<BoardTool, int> arrived = [];
    private readonly PoolTable table = new(Pinned(Alignment.UpperCenter, 0, -8, 1030, 310));
    private readonly Caption told = new("Told", TextLook.Words, Pinned(Alignment.UpperLeft, 40, -332, 460, 84), align: Alignment.MiddleLeft);
    /// <summary>
    /// The numbers behind the texts on screen, in the layout that OnAfterFrame builds. Empty at
    /// first, so the first comparison differs and fills the table.
    /// </summary>
    private int[] shown = [];
    /// <summary>
    /// How many whole intervals of breaks the log has already told of.
    /// </summary>
    private int logged;

    public BoardTool Tool { get; private set; }
    public BenchBoard Board { get; set; } = null!;

    /// <summary>Where things fly that a tool collects.</summary>
    public Vector3 PlaceOf(BoardTool tool) => counters[tool].Goal;

    /// <summary>Counts something that has arrived for a tool.</summary>
    public void Count(BoardTool tool) => counters[tool].Show(arrived[tool] = arrived.GetValueOrDefault(tool) + 1);

    protected override void OnCreate()
    {
        Owner.Add(table);
        Owner.Add(told);
        foreach (var counter in counters.Values) Owner.Add(counter);

        var tools = new SceneObject("Tools", Pinned(Alignment.LowerCenter, 0, 190, 1040, 210)) { new Row { Spacing = 14 } };
        foreach (var (tool, picture, turn) in Tools) tools.Add(buttons[tool] = NewButton(tool, picture, turn));
        Owner.Add(tools);
        Owner.Add(new PushButton("Map", ButtonLook.Small(Tint.Pink), Pinned(Alignment.LowerCenter, -202, 46, 380, 112))
        {
            Text = "Enter map",
            Clicked = { EnterMap },
        });
        Owner.Add(new PushButton("Level", ButtonLook.Small(Tint.Pink), Pinned(Alignment.LowerCenter, 202, 46, 380, 112))
        {
            Text = "Enter level",
            Clicked = { EnterLevel },
        });
        // Has to come after the buttons are made, because it also sets the look of each one in the
        // dictionary.
        Choose(BoardTool.Break);
    }

    protected override void OnFirstFrame()
    {
        var game = GameManager_N.Instance!;
        // Subscribes before Launch is called, so completion cannot be missed. A game that is
        // already launched gets the direct call instead.
        game.LaunchComplete.Add(EnterLevel);
        if (game.isLaunched) EnterLevel();
        else game.Launch();
    }

    protected override void OnAfterFrame()
    {
        if (Clock.Step % 10 != 0 || SceneObjectPoolManager.instance is not { } manager) return;
        var pools = manager.Pools.ToArray();
        // The breaks come first, then three numbers for each pool. With two pools that makes
        // seven, so a pool that is added changes the length and counts as a difference too.
        int[] numbers = [Board.Breaks, .. pools.SelectMany(static pool => new[] { pool.countAll, pool.countInactive, pool.countActive })];
        if (numbers.SequenceEqual(shown)) return;
        shown = numbers;
        var created = pools.Sum(static pool => pool.countAll);
        told.Label.Text = $"{Board.Breaks} broken, {created} created";
        // Whole division tells intervals apart: 399 breaks still give 1, 400 give 2. Comparing
        // with the last interval logs once even if the count jumps past the exact multiple between
        // two looks.
        if (Board.Breaks / LogInterval > logged)
        {
            logged = Board.Breaks / LogInterval;
            Log.Info($"{Board.Breaks} jellies broken, {created} objects created");
        }
        table.Show(pools);
    }

    /// <summary>
    /// Does nothing as long as there is no pool manager.
    /// </summary>
    private static void EnterMap() => SceneObjectPoolManager.instance?.OnSceneLoad(PoolPlace.Map, null);
    private static void EnterLevel() => SceneObjectPoolManager.instance?.OnSceneLoad(PoolPlace.Level, null);

    private PushButton NewButton(BoardTool tool, string picture, float turn)
    {
        var icon = new Icon("Icon", picture, At(0, 20, 92, 92)) { Rect = { LocalAngles = new(0, 0, turn) } };
        return new($"{tool}", ButtonLook.Booster(isChosen: false), new RectTransform { Size = new(134, 186) })
        {
            Clicked = { () => Choose(tool) },
            Inside = { icon, new Caption("Name", TextLook.Words with { Size = 28 }, Pinned(Alignment.LowerCenter, 0, 14, 130, 40), $"{tool}") },
        };
    }

    /// <summary>
    /// The only place that sets Tool, so the highlighted button and the tool in force stay the
    /// same.
    /// </summary>
    private void Choose(BoardTool tool)
    {
        Tool = tool;
        foreach (var (other, button) in buttons) button.Look = ButtonLook.Booster(other == tool);
    }
}
