/*
 * Turns a match into moving pictures: ShowMatch chooses between two endings, and Gather plays one
 * cell's share of either. A hungry jelly monster in the match comes first and draws the copies to
 * itself; otherwise they meet where the special appears. Without monster or special nothing is
 * shown.
 */
using gemRound;

namespace Velvet.BoardCore;

/// <summary>What is seen of a match: copies of its pieces gather where the special appears, or in the mouth of a jelly monster.</summary>
public sealed partial class MatchingStep
{
    /// <summary>
    /// Start begins both the flight and the final scaling. It must stay above 0.1, when the first
    /// swelling to 1.5 ends, or two scalings would pull at one copy.
    /// </summary>
    private readonly record struct Gathering(float Start, float MoveTime, float EndSize, float EndTime, float Pause);

    private static readonly Gathering Eaten = new(0.15f, 0.25f, 0.5f, 0.2f, 0.15f);
    /// <summary>
    /// The flight ends at 0.15 + 0.15 = 0.3 and the pause holds the copy until 0.5, so it still
    /// covers the special at MergeTime, 0.4.
    /// </summary>
    private static readonly Gathering Merged = new(0.15f, 0.15f, 1, 0.05f, 0.2f);

    /// <summary>When the special shows itself, while the copies still cover it.</summary>
    private const float MergeTime = 0.4f;
    private static readonly Vector3 Nearer = new(0, 0, -1);

    private static void ShowMatch(Board? special, List<Board> match, [Names<SoundClip>] string sound)
    {
        // Find takes the first monster of the match; if that one is full, the match goes on to the
        // special below.
        if (match.Find(static cell => cell.m_Item is JellyMon)?.m_Item is JellyMon { IsFull: false } monster)
        {
            foreach (var cell in match.Where(static cell => cell.IsItemDrop && cell.m_Item is not JellyMon))
            {
                // One bite for each piece, but a single eating animation after the loop.
                monster.Eat();
                Gather(cell, monster.Transform.Position, Eaten);
            }
            monster.Animation_Eat();
            return;
        }
        if (special is null) return;
        foreach (var cell in match.Where(static cell => cell.IsItemDrop && cell.m_Item is NormalItem or JellyBearItem or ChameleonItem))
            Gather(cell, special.GetBoardPos(), Merged);
        Tween.Sequence().Pause(MergeTime).Call(() =>
        {
            SoundManager.PlayEffect(sound, false, 1);
            EffectManager.Instance.ItemChangeEffect(special.GetBoardPos());
        }).On(special);
    }

    private static void Gather(Board cell, Vector3 to, in Gathering way)
    {
        EffectManager.Instance.BlockEffect(cell.GetBoardPos());
        // Where no copy can be made, the cell shows its burst effect only.
        if (cell.CreateItem(cell.m_Item!.m_ItemType, cell.m_Item.m_Color) is not { } copy) return;
        // The target gets the same shift, so the copy keeps its depth during the flight.
        copy.Transform.Position += Nearer;
        Tween.Sequence()
            .Insert(0, Tween.Scale(copy.Transform, 1.5f, 0.1f).Ease(Ease.Linear))
            .Insert(way.Start, Tween.Move(copy.Transform, to + Nearer, way.MoveTime).Ease(Ease.Linear))
            .Insert(way.Start, Tween.Scale(copy.Transform, way.EndSize, way.EndTime).Ease(Ease.Linear))
            .Pause(way.Pause).Call(copy.Destroy).On(copy);
    }
}
