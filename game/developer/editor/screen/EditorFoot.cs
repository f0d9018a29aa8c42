/*
 * Fills the strip below the board with the pointer's cell or the result of a rehearsal, a hint,
 * and a tile with a count for each kind of panel and item. Show runs when the manager's version or
 * the hovered cell changes, and builds the tiles anew each time.
 */
using Velvet.BoardCore;
using static Velvet.Developer.EditorLook;

namespace Velvet.Developer;

/// <summary>Below the board: where the pointer is and what it would do, how the latest try ended, and how often everything lies there.</summary>
internal sealed class EditorFoot : EditorPart
{
    private const int Most = 8;
    private const float Step = 70;

    private readonly Caption place = NewWords("Place", 18, From(20, 4, 190, 40), color: Palette.Plum);
    private readonly Caption hint = NewWords("Hint", 17, From(212, 4, 220, 40), color: Palette.Dusk);
    private readonly SceneObject counts = new("Counts", RectTransform.Pinned(Alignment.MiddleRight, -8, 0, Most * Step, 40));

    public static SceneObject Build()
    {
        var foot = new EditorFoot();
        var card = NewCard("Foot", 480, 1016, 1008, 48);
        card.Add(foot);
        card.Add(foot.place);
        card.Add(foot.hint);
        card.Add(foot.counts);
        return card;
    }

    protected override bool FollowsPointer => true;

    protected override void Show()
    {
        // Cells are told counting from 1. The hovered cell goes before the result of a rehearsal;
        // with neither, the last words stay.
        if (Manager.Hovered is { } cell) place.Key = ("workshop.editor.cell", cell.X + 1, cell.Y + 1);
        else if (Velvet.Levels.Rehearsal.IsWon is { } isWon) place.Key = isWon ? "workshop.replay.won" : "workshop.replay.lost";
        hint.Key = Manager.ClosesRingNow ? "workshop.editor.hint.ring" : "workshop.editor.hint.away";
        // Must come before the two dictionaries are read below.
        Manager.TextInfoUpdate();
        foreach (var child in counts.Transform.Children.ToArray()) World.Destroy(child.Owner);
        var things = Manager.Dic_TextInfo_Panel.Select(static count => (PictureOf(count.Key), count.Value))
            .Concat(Manager.Dic_TextInfo_Item.Select(static count => (PictureOf(count.Key), count.Value))).ToArray();
        // Up to 8 things keep their size; 16 are drawn at half size, so 1120 fits into 560. With
        // none, the float division gives infinity and Min still yields 1.
        counts.Transform.LocalScale = Vector3.One * MathF.Min(1, (float)Most / things.Length);
        foreach (var (i, (picture, count)) in things.Index())
        {
            // Fills from the right: three things stand at 350, 420 and 490, and the last one is at
            // 490 for any number.
            var x = (Most - things.Length + i) * Step;
            counts.Add(NewTile("Tile", From(x, 1, 36, 36), 2));
            counts.Add(new Icon("Picture", picture, From(x + 4, 5, 28, 28)));
            counts.Add(new Caption("Count", new(IsTitle: true, 20, Palette.Plum), From(x + 38, 0, 30, 40), $"{count}", Alignment.MiddleLeft));
        }
    }

    /// <summary>
    /// First throws when no part has this type, so each type that is counted needs one.
    /// </summary>
    private static string PictureOf(PanelType type) => CompManager.All.OfType<PanelComp>().First(comp => comp.m_PanelType == type).m_Image;
    private static string PictureOf(ItemType type) => CompManager.All.OfType<ItemComp>().First(comp => comp.m_ItemType == type).m_Image;
}
