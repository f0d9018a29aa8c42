/*
 * Places two covers each time it is enabled, from the empty row counts that the match holds at
 * that moment; later changes of the counts show only after it is enabled again.
 */
using Velvet.BoardCore;

namespace Velvet.Extras;

/// <summary>Covers what lies above and below the rows that the stage uses.</summary>
public sealed class UIBlock : Component
{
    public required RectTransform Top_spr { get; init; }
    public required RectTransform Bottom_spr { get; init; }

    protected override void OnEnabled()
    {
        var match = MatchManager.Instance;
        // Half a row above the field's position; rows are counted downwards from here, so two
        // empty rows put the edge 2 * BoardHeight lower.
        var top = match.GameField.Transform.Position.Y + MatchDefine.BoardHeight / 2;
        Top_spr.AnchoredPosition = Edge(top - MatchDefine.BoardHeight * match.TopEmptyCnt) + new Vector2(0, Top_spr.Rect.Height / 2);
        Bottom_spr.AnchoredPosition =
            Edge(top - MatchDefine.BoardHeight * (MatchDefine.MaxY - match.BottomEmptyCnt)) - new Vector2(0, Bottom_spr.Rect.Height / 2);
    }

    private static Vector2 Edge(float height) => ScreenPlace.PointOf(new Vector3(0, height, 0));
}
