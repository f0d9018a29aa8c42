/*
 * Tries out blocks and effects on a single cell of the match board. Choosing a block restarts the
 * routine Hit, which clears the cell, lays the block and strikes it at intervals. Choosing an
 * effect plays it at once at the same cell, and the row of buttons below passes its clicks to the
 * match interface. Everything goes through the running MatchManager, EffectManager and
 * UI_ThreeMatch, which must exist before anything is chosen.
 */
using System.Collections;
using Velvet.BoardCore;
using static VelvetEngine.RectTransform;
using Panel = Velvet.Ui.Panel;

namespace Velvet.Desktop.Gallery;

/// <summary>Lays a block into the middle of a board of jellies and hits it until it falls, or plays an effect there.</summary>
internal sealed class JellyEffectShow : Part
{
    /// <summary>
    /// Column and row of the one cell that is used, counted from 0.
    /// </summary>
    private const int Middle = 4;

    /// <summary>Seconds between two hits.</summary>
    private const float HitTime = 0.8f;

    /// <summary>
    /// Hits is both the strength the panel is made with and the number of times Hit strikes it, so
    /// the two cannot drift apart.
    /// </summary>
    private static readonly (string Name, PanelType Type, int Hits)[] Blocks =
    [
        ("bread", PanelType.Bread_Block, 5),
        ("wafer", PanelType.Wafer_floor, 3),
        ("ice cream", PanelType.IceCream_Block, 3),
        ("ice", PanelType.Ice_Cage, 3),
        ("lollies", PanelType.Lolly_Cage, 3),
        ("cake", PanelType.Cake_A, 3),
        ("stone", PanelType.Stele_Hide, 3),
        ("bottle", PanelType.Bottle_Cage, 6),
    ];

    /// <summary>
    /// Each entry gets the position of the cell. Only "touch" ignores it and takes the jelly in the
    /// cell instead, so it needs one to be there.
    /// </summary>
    private static readonly (string Name, Action<EffectManager, Vector3> Play)[] Effects =
    [
        ("cross", static (effects, at) => effects.GetLineEffect().LineCEffect(at, ColorType.GREEN, bonus: false)),
        ("small cross", static (effects, at) => effects.GetLineEffect().LineCEffect(at, ColorType.GREEN, bonus: true)),
        ("charge", static (effects, at) => effects.GetLineEffect().CombineBrust_Sprite1(at, ColorType.RED, cross: true)),
        ("turning", static (effects, at) => effects.GetLineEffect().CombineBrust_Sprite2(at, ColorType.RED, cross: true)),
        ("splinters", static (effects, at) => effects.BrustEffect_NormalPiece(at, ColorType.PURPLE)),
        ("big shot", static (effects, at) => effects.BigShotEffect(at)),
        ("touch", static (effects, _) => effects.TouchEffect(Cell.m_Item!.Owner)),
    ];

    /// <summary>The buttons that levels once had, and what they say here.</summary>
    private static readonly (string Name, string Text)[] Buttons =
    [
        ("Pause", "pause"), ("C_Item1", "hammer"), ("C_Item2", "bomb"), ("C_Item3", "lightning"), ("Button_Start", "again"), ("Button_End", "lose"),
    ];

    private readonly Choices blocks = new("Blocks", Pinned(Alignment.UpperCenter, 0, -20, 1010, 100)) { Scale = 0.84f };
    private readonly Choices effects = new("Effects", Pinned(Alignment.UpperCenter, 0, -118, 1010, 100)) { Scale = 0.84f };

    public JellyEffectShow(RectTransform place) : base("Show", place)
    {
        Add(new Panel("Card", "kit/card", new RectTransform().Fill()) { blocks, effects });
        blocks.Fill([.. Blocks.Select(static block => block.Name)]);
        effects.Fill([.. Effects.Select(static effect => effect.Name)]);
        var player = new Player();
        Item.Add(player);
        blocks.Changed.Add(name =>
        {
            // Ends the round that is still running; otherwise two routines would strike the same
            // cell in turn.
            player.StopAllRoutines();
            player.StartRoutine(Hit(Array.Find(Blocks, block => block.Name == name)));
        });
        foreach (var (i, (name, text)) in Buttons.Index())
        {
            // Buttons are 156 wide and start 166 apart, which leaves a gap of 10: the second
            // begins at 206.
            var button = new PushButton(name, ButtonLook.Small(Tint.Purple), Pinned(Alignment.LowerLeft, 40 + 166 * i, 30, 156, 80)) { Text = text };
            // The button itself is handed over, still bearing the name from the table and not the
            // text shown on it.
            button.Clicked.Add(() => UI_ThreeMatch.Instance.ButtonClick(button));
            Add(button);
        }
        effects.Changed.Add(static name => Array.Find(Effects, effect => effect.Name == name).Play(EffectManager.Instance, Cell.GetBoardPos()));
    }

    /// <summary>
    /// Looked up at each use, so that a board made anew is not missed.
    /// </summary>
    private static Board Cell => MatchManager.Instance.GetBoard(Middle, Middle)!;

    private static IEnumerator Hit((string Name, PanelType Type, int Hits) block)
    {
        // A round may have been stopped halfway, so every kind of block is taken away, not only
        // the last one chosen.
        foreach (var other in Blocks) Cell.PanelDestroy(other.Type);
        Cell.GenPanel(block.Type, block.Hits, 0, null);
        // Where the new panel leaves no room for an item, the jelly in the cell is removed.
        if (!Cell.IsPanelItemExist) Cell.ItemDestroy();
        for (var hit = 0; hit < block.Hits; hit++)
        {
            // The wait comes before each hit, so the whole block is seen first; the five hits on
            // the bread take 5 × 0.8 = 4 seconds.
            yield return Wait.Seconds(HitTime);
            // The panel is asked for anew at each hit, as the one before may have changed it. A
            // bottle is opened with a key instead of the common hit.
            if (Cell.GetPanel<BottleCagePanel>() is { } bottle) Open(bottle);
            else Cell.PanelBrust(null);
        }
    }

    private static void Open(BottleCagePanel bottle)
    {
        // BottleBrust takes a key, so one is made at the corner cell for this hit only and
        // destroyed right after it.
        var key = (KeyItem)MatchManager.Instance.GetBoard(0, 0)!.CreateItem(ItemType.Key, ColorType.RED)!;
        bottle.BottleBrust(key);
        key.Destroy();
    }

    /// <summary>
    /// Adds nothing of its own: it carries the routines, so that they can be stopped together.
    /// </summary>
    private sealed class Player : Component;
}
