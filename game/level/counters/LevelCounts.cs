/*
 * Builds the head of the board once, in its constructor, and leaves it to others to fill through
 * properties: a label for the title, a counter for the moves and an empty rectangle for the goals.
 * Nothing here reads the level or follows its changes.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>What stands above every board: the moves that are left, the level, and room for its goals.</summary>
public sealed class LevelCounts : Part
{
    public LevelCounts(string name, RectTransform place) : base(name, place)
    {
        var title = new Caption("Title", new TextLook(true, 40, Color.White) { Lip = 3 }.On(Tint.Pink), new RectTransform().Fill(16, 0, 16, 4));
        Title = title.Label;
        Add(new Panel("Goals", "kit/card", Pinned(Alignment.UpperCenter, 57, -20, 894, 186)) { new SceneObject("Row", GoalRow) });
        Add(new Panel("Level", "kit/tag", Pinned(Alignment.UpperCenter, 111, 6, 330, 66)) { title });
        Add(new Panel("Moves", "kit/moves", Pinned(Alignment.UpperLeft, 26, 0, 232, 232))
        {
            new Caption("Name", TextLook.Words with { Size = 34 }, Pinned(Alignment.UpperCenter, 0, -36, 180, 44)) { Key = "board.moves" },
            new SceneObject("Number", At(0, -17, 190, 118))
            {
                (TextLook.Number with { Size = 118, Color = Palette.Berry }).NewLabel(),
                Moves,
            },
        });
    }

    public CountingNumber Moves { get; } = new();
    public Label Title { get; }
    /// <summary>
    /// Initialisers run before the constructor body, so the card can already take this in. Of its
    /// width of 894 the goals get 894 - 128 - 28 = 738.
    /// </summary>
    public RectTransform GoalRow { get; } = new RectTransform().Fill(left: 128, right: 28);
}
