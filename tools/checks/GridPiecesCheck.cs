/*
 * Creates a view for each variant and colour of every piece type that has a look, and plays the
 * animations that its abilities call for. Run sets up the content, the world and the pools, then
 * hands each type to TryAll inside Watched.Run, from which the faults come. Try itself reports
 * nothing.
 */
using Velvet.Assets;
using Velvet.GridCore;

namespace Velvet.Tools.Checks;

/// <summary>Lets every piece of the house's board do all that it can do there: what its look lacks would be a still picture in play.</summary>
public sealed class GridPiecesCheck : ICheck
{
    private const int MostHits = 8;

    private static readonly Vector2[] Ways = [new(0, 1), new(0, -1), new(-1, 0), new(1, 0)];

    public IEnumerable<Fault> Run()
    {
        Folders.Content = Repository.Built;
        World.Begin();
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        return
        [
            .. from type in Enum.GetValues<ElementType>()
               where PieceLooks.Of(type).Path != ""
               from fault in Watched.Run($"piece {type}", () => TryAll(type))
               select fault,
        ];
    }

    private static void TryAll(ElementType type)
    {
        var look = PieceLooks.Of(type);
        // Without colours both ends are None, so the loop below still runs once for each variant;
        // with colours it goes from Red to Pink in the order of the enum.
        var (first, last) = look.IsColored ? (ElementColor.Red, ElementColor.Pink) : (ElementColor.None, ElementColor.None);
        foreach (var kind in look.Variants)
            for (var color = first; color <= last; color++) Try(type, kind, color);
    }

    private static void Try(ElementType type, int kind, ElementColor color)
    {
        var piece = new ElementModel(type, kind, color, MostHits, 1, 1, ElementColor.None, 0, 0, Direction.Left);
        if (AssetUtility.CreateElement(piece) is not { } view) return;
        view.ShowClickAnim();
        view.PlayAffectedAni();
        // The piece's own flags decide what is tried, so that a piece which cannot be swapped or
        // moved is not blamed for lacking those animations.
        if (piece.isSwappable)
            foreach (var way in Ways)
            {
                view.ShowHintAnim(way);
                view.ShowMoveAnim(true, way);
                view.ShowMoveAnim(false, way);
                view.ShowBorderBlockAnim(way);
            }
        if (piece.isMovable)
            foreach (var way in Ways)
            {
                view.ShowFallingAnim(way);
                view.ShowDroppedAnim(way);
            }
        if (piece.isMatchElement || piece.isBomb)
        {
            view.ShowGroup();
            view.ShowBombAnim();
            view.ShowShakeAnim();
            view.ShowExplodeColor();
        }
        // Hits the piece step by step, so that the view has to show each state on the way. Steady
        // and invincible pieces are left out, as the loop ends only when one of these flags is
        // set.
        while (!piece.isDead && !piece.isSteady && !piece.isInvincible)
        {
            piece.Eliminate();
            view.OnHPChange();
        }
        // Each try makes a view of its own, which is removed here before the next variant or
        // colour.
        World.Destroy(view.Owner);
    }
}
