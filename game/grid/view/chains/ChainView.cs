using MySkel;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A link of a chain, or its part on a cell.</summary>
public sealed class ChainView : Component
{
    /// <summary>In front of everything that the chain lies on.</summary>
    private static readonly Vector3 BreakPlace = new(0, 0, -1.1f);

    public MySkeletonAnimation _anim = null!;

    /// <summary>The pieces that fly apart.</summary>
    public MySkeletonAnimation _breakAnim = null!;

    /// <summary>Animations tell links and parts on cells apart by number.</summary>
    [Fresh] private int type;
    [Fresh] private bool isBreaking;

    /// <param name="color">That of its lock.</param>
    /// <param name="turn">It lies upright.</param>
    /// <param name="connected">It lies between two cells.</param>
    public void Init(ElementColor color, bool turn, bool connected)
    {
        (type, isBreaking) = (connected ? 1 : 2, false);
        Owner.Active = true;
        Owner.InitSkelAnim($"ColorChain_{(int)color}", null, loop: false);
        _anim.Transform.LocalAngles = new(0, 0, turn ? 90 : 0);
        _breakAnim.Transform.LocalPosition = BreakPlace;
        _breakAnim.Owner.Active = false;
        PlayStillAnim();
    }

    /// <summary>Shows where the chain comes from, and on a cell whether it leads further.</summary>
    public void Lead(Vector2 way, bool isEnd)
    {
        _anim.Transform.LocalScale = new(way.X + way.Y, 1, 1);
        if (type == 2 && isEnd) type = 3;
        PlayStillAnim();
    }

    public void PlayStillAnim() => Play($"still_{type}");

    /// <param name="L">To the left.</param>
    public void PlayShakeAnim(bool L)
    {
        if (!isBreaking) Play($"shake{type}_{SideOf(L)}");
    }

    public void PlayBreakAnim(bool L)
    {
        if (isBreaking) return;
        isBreaking = true;
        Play($"break{type}_{SideOf(L)}");
        _breakAnim.Owner.Active = true;
        if (_breakAnim.state is not { } state) return;
        state.SetAnimation(0, $"broken_{type}", false);
        state.Complete += HideWhenBroken;
        _breakAnim.Update(0);
    }

    /// <summary>A carpet rolls by, and the chain swings along with its neighbours, however high its piece jumps.</summary>
    public void ShowJump(bool toLeft, float jumpHeightScale, GridPosition pos)
    {
        PlayShakeAnim(!toLeft);
        if (LevelController.current?.currGridView?.chainController is not { } chains) return;
        var behind = toLeft ? Vector2.Right : -Vector2.Right;
        foreach (var way in Engine.SIDE_DIRECTIONS)
        {
            if (way != behind) chains.GetChainViewByPos(pos, pos.Add((int)way.Y, (int)way.X))?.PlayShakeAnim(way.X + way.Y < 0);
        }
    }

    private static string SideOf(bool left) => left ? "l" : "r";

    private void Play([Names<Animation>] string name) => _anim.state?.SetAnimation(0, name, false);

    private void HideWhenBroken(TrackEntry entry)
    {
        _breakAnim.state!.Complete -= HideWhenBroken;
        Owner.Active = false;
    }
}
