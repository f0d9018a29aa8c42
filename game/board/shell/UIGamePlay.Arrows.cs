namespace Velvet.BoardCore;

/// <summary>When moves run out, hands point at what can help.</summary>
public sealed partial class UIGamePlay
{
    /// <summary>From each stage on: the hands that are shown.</summary>
    private static readonly (int Stage, int[] Arrows)[] ArrowsByStage = [(27, [0, 1, 2, 3, 4]), (18, [0, 1, 2, 3]), (9, [0, 1, 2]), (0, [1])];

    /// <summary>At hammer, shop, moves, bomb and lightning.</summary>
    public required List<SceneObject> ArowAnim { get; init; }

    public void ShowArrows(int stage)
    {
        foreach (var arrow in System.Array.Find(ArrowsByStage, row => stage >= row.Stage).Arrows) ArowAnim[arrow].Active = true;
    }

    public void HideArrows()
    {
        foreach (var arrow in ArowAnim) arrow.Active = false;
    }
}
