namespace Velvet.BoardCore;

/// <summary>When moves run out, hands point at what can help.</summary>
public sealed partial class UIGamePlay
{
    /// <summary>From each stage on: the hands that are shown.</summary>
    private static readonly (int Stage, int[] Arrows)[] ArrowsByStage = [(27, [0, 1, 2, 3, 4]), (18, [0, 1, 2, 3]), (9, [0, 1, 2]), (0, [1])];

    /// <summary>The hands that are wanted now.</summary>
    private int[] pointing = [];

    /// <summary>At hammer, moves, shop, bomb and lightning.</summary>
    public required List<SceneObject> ArowAnim { get; init; }

    public void ShowArrows(int stage)
    {
        pointing = System.Array.Find(ArrowsByStage, row => stage >= row.Stage).Arrows;
        ShowHands();
    }

    public void HideArrows()
    {
        pointing = [];
        ShowHands();
    }

    /// <summary>Shows the hands that are wanted now; none while a booster is being aimed.</summary>
    private void ShowHands()
    {
        foreach (var (i, hand) in ArowAnim.Index()) hand.Active = selected == CashItem.None && pointing.Contains(i);
    }
}
