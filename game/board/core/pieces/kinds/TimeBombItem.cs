/*
 * Keeps its count in m_Value and shows it through the m_TimeBombCnt setter, which Init and
 * CountDown both use. While enabled it listens to MatchManager.SwitchingApply and loses one with
 * each call. The label must be found in OnCreate before the count is first set.
 */
namespace Velvet.BoardCore;

/// <summary>Counts the player's moves down; at 0 the level is lost.</summary>
public sealed class TimeBombItem : CountedItem<TimeBombItem>
{
    /// <summary>From here on it glows, and ticks to be heard.</summary>
    private const int Urgent = 5;
    private const float NumberGrows = 0.12f;

    private WorldLabel counter = null!;
    private bool firstset = true;

    /// <summary>Moves left.</summary>
    public int m_TimeBombCnt
    {
        get => m_Value;
        set
        {
            // Stored before the colour is set again, because SetSprite chooses the look by the
            // count.
            m_Value = value;
            counter.Text = value.ToString();
            SetColor(m_Color);
            // The first value after Init is silent: a bomb that begins at 3 ticks only when it
            // reaches 2.
            if (!firstset && value <= Urgent)
            {
                Tween.Scale(Transform, 1.5f, 0.3f).Loop(2, backAndForth: true);
                Sound("timebomb_ticking");
            }
            firstset = false;
        }
    }

    public override void Init(Board board, ItemType type, ColorType color, int val, bool copy)
    {
        base.Init(board, type, color, val, copy);
        firstset = true;
        // A copy goes on from the given count; a new bomb takes the stage's first count.
        m_TimeBombCnt = copy ? val : board.m_CSD.TimeBomb_FirstCount;
    }

    /// <summary>The second half of its looks is hot.</summary>
    public override void SetSprite(int index) => base.SetSprite(m_TimeBombCnt <= Urgent ? index + MatchDefine.MaxColor : index);

    public override void Brust(Action Complete, ItemType type)
    {
        m_EffectMgr.TimeBombEffect(m_Board.GetBoardPos(), m_Color);
        Sound("timebomb_destroy");
        Complete();
    }

    /// <summary>Its number grows once it has landed.</summary>
    public override void StayInside(bool isHidden)
    {
        base.StayInside(isHidden);
        // A growth still running would otherwise enlarge the label again after it was hidden.
        Tween.KillOf(counter.Transform);
        if (isHidden) counter.Transform.LocalScale = Vector3.Zero;
        else Tween.Scale(counter.Transform, 1, NumberGrows);
    }

    public override void MissionApply() => Report(MissionType.OrderS, MissionKind.TimeBomb);

    protected override void OnCreate()
    {
        base.OnCreate();
        counter = GetBelow<WorldLabel>(inactiveToo: true)!;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        MatchManager.SwitchingApply += CountDown;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Mirrors OnEnabled: a subscription left behind would count while disabled, and twice a
        // move once enabled again.
        MatchManager.SwitchingApply -= CountDown;
    }

    private void CountDown() => m_TimeBombCnt--;
}
