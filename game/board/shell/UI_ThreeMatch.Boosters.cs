/*
 * Each scene is a coroutine on the same path: TakeTool borrows a pooled picture at zero size,
 * tweens grow and move it, ability runs once at the moment of impact, and Leave shrinks the
 * picture and hands it back to the pool. A scene has to be run to its end: stopping it before
 * ability skips the booster's effect, and stopping it before Leave keeps the picture out of the
 * pool.
 */
using System.Collections;
using gemRound;

namespace Velvet.BoardCore;

/// <summary>How boosters come down on a cell; what they do begins at their strongest moment.</summary>
public sealed partial class UI_ThreeMatch
{
    private const float ToolSize = 1.5f;

    public IEnumerator Co_Hammer_Scene(Board board, Action ability)
    {
        var hammer = TakeTool("icons/hammer", board.GetBoardPos() + new Vector3(0.55f, 0.35f, 0));
        yield return Tween.Sequence()
            .Append(Tween.Scale(hammer, 1, 0.2f).Ease(Ease.OutBack))
            .Append(Tween.RotateLocal(hammer, -35, 0.22f).Ease(Ease.OutQuad))
            .Append(Tween.RotateLocal(hammer, 45, 0.13f).Ease(Ease.InQuad));
        EffectManager.Instance.HammerEffect(board.GetBoardPos());
        ability();
        yield return Leave(hammer);
    }

    public IEnumerator Co_Bomb_Scene(Board board, Action ability)
    {
        var bomb = TakeTool("board/booster-cross-bomb", board.GetBoardPos() + new Vector3(0, 1.2f, 0));
        SoundManager.PlayEffect("bomb_in", false, 1);
        yield return Tween.Sequence()
            .Append(Tween.Scale(bomb, 1, 0.2f).Ease(Ease.OutBack))
            .Append(Tween.MoveY(bomb, board.GetBoardPos().Y, 0.18f).Ease(Ease.InQuad));
        SoundManager.PlayEffect("bomb_on", false, 1);
        // The landing bomb is squashed wide and flat, and the burst waits for these 0.12 seconds.
        yield return Tween.Scale(bomb, new Vector3(1.25f, 0.85f, 1), 0.12f).Ease(Ease.OutQuad);
        EffectManager.Instance.HammerEffect(board.GetBoardPos());
        ability();
        yield return Leave(bomb);
    }

    public IEnumerator Co_Thunder_Scene(Board board, Action ability)
    {
        var lightning = TakeTool("icons/lightning", board.GetBoardPos() + new Vector3(0, 0.1f, 0));
        SoundManager.PlayEffect("bomb_in", false, 1);
        // Growing takes 0.25 seconds and six swings of 0.05 take 0.3, so ability runs after about
        // 0.55 seconds.
        yield return Tween.Sequence()
            .Append(Tween.Scale(lightning, 1.2f, 0.25f).Ease(Ease.OutBack))
            .Append(Tween.RotateLocal(lightning, 12, 0.05f).Loop(6, backAndForth: true));
        SoundManager.PlayEffect("tm", false, 1);
        ability();
        yield return Leave(lightning);
    }

    private static Transform TakeTool([Names<Sprite>] string picture, Vector3 place)
    {
        // The kind only gives a first picture, replaced below; TakeFlight also resets the angles,
        // so a turn left by an earlier flight does not show.
        var tool = TakeFlight(MissionKind.Score, place, ToolSize);
        tool.Sprite = Resources.Picture(picture);
        tool.Transform.LocalScale = Vector3.Zero;
        return tool.Transform;
    }

    private static Tween Leave(Transform tool) => Tween.Scale(tool, 0, 0.15f).Ease(Ease.InBack).Then(() => ObjectPool.Instance.Restore(tool.Owner));
}
