using System.Collections;
using gemRound;

namespace Velvet.BoardCore;

/// <summary>The player's move: two pieces change places, and go back when that makes nothing.</summary>
public sealed partial class MatchManager
{
    private const float SwapSpeed = 7;

    /// <summary>The share of its way on which a pressed piece grows; on the rest it shrinks again.</summary>
    private const float Lift = 0.3f;

    /// <summary>Pieces that have to go back swing with this speed.</summary>
    private const float Recoil = 2.5f;

    private static readonly Vector3 Front = new(0, 0, -0.3f);
    private static readonly Vector3 Behind = new(0, 0, -0.2f);

    private bool isSwitching;

    public void Switching(Item A, Item B)
    {
        if (isSwitching) return;
        if (!A.m_Board.IsNowItemSwitch || !B.m_Board.IsNowItemSwitch)
        {
            Tug(A, B);
            return;
        }
        isSwitching = true;
        (Item.Swap_A, Item.Swap_B) = (A, B);
        StartRoutine(CoSwitching(A, B));
    }

    /// <summary>One of two pieces is held fast, so they only swing towards each other.</summary>
    private static void Tug(Item A, Item B)
    {
        SoundManager.PlayEffect("popup", false, 1);
        Swing(A, B, Recoil);
    }

    private static void Swing(Item A, Item B, float speed)
    {
        var way = (B.m_Board.GetBoardPos() - A.m_Board.GetBoardPos()).XY.Normalized * speed;
        A.Look.Push(way);
        B.Look.Push(-way);
    }

    private IEnumerator CoSwitching(Item A, Item B)
    {
        var (home, away) = (A.m_Board, B.m_Board);
        SoundManager.PlayEffect("blockchange", false, 1);
        EffectManager.Instance.SwitchEffect(A.Transform.Position);
        EffectManager.Instance.SwitchEffect(B.Transform.Position);

        var aCombines = A.CheckCombine(B.m_ItemType);
        if (aCombines || B.CheckCombine(A.m_ItemType))
        {
            yield return Combine(A, B, aCombines);
        }
        else
        {
            (home.m_Item, away.m_Item) = (B, A);
            var matches = home.FindMatchesAround(2).Count > 0 || away.FindMatchesAround(2).Count > 0;
            yield return Exchange(A, B, home, away, acceleration: 2, grows: true);
            if (matches)
            {
                (A.m_Board, B.m_Board) = (away, home);
                (home.m_MatchingCheck, away.m_MatchingCheck) = (true, true);
                CountMove();
                SetStep(StepType.Matching);
            }
            else
            {
                SoundManager.PlayEffect("popup", false, 1);
                (home.m_Item, away.m_Item) = (A, B);
                yield return Exchange(A, B, away, home, acceleration: 10, grows: false);
                Swing(A, B, -Recoil);
            }
        }
        isSwitching = false;
    }

    private IEnumerator Combine(Item A, Item B, bool aCombines)
    {
        var (home, away) = (A.m_Board, B.m_Board);
        B.Transform.Position = away.GetBoardPos() + new Vector3(0, 0, aCombines ? 0.1f : -0.1f);
        yield return Slide(acceleration: 1, way => Place(A, home, away, Front, way, grows: true));
        if (A is JellyMon) A.Transform.Position = home.GetBoardPos();
        // Counted first, since what lies below the two may be the last goal.
        CountMove();
        // Rainbows and ghosts let the rocket go off, which counts it.
        if (A is not (RainbowItem or GhostItem) && B is not (RainbowItem or GhostItem))
            foreach (var rocket in new[] { A, B }.OfType<LineXItem>()) GlobalEventObserver.InvokeTriggerSpecialAbilityEvent(rocket.m_ItemType);
        if (aCombines) home.CombineBrust(B.m_ItemType);
        else away.CombineBrust(A.m_ItemType);
        (A.m_BrustEffect, A.m_BrustArround) = (false, false);
        ComboPlus(sound: false);
        SetStep(StepType.Matching);
    }

    private static IEnumerator Exchange(Item A, Item B, Board from, Board to, float acceleration, bool grows) => Slide(acceleration, way =>
    {
        Place(A, from, to, Front, way, grows);
        Place(B, to, from, Behind, way, grows: false);
    });

    /// <summary>Calls for each step how much of the way is done, ever faster.</summary>
    private static IEnumerator Slide(float acceleration, System.Action<float> show)
    {
        var (start, speed, done) = (Clock.Now, SwapSpeed, 0f);
        while (done < 1)
        {
            yield return Wait.EndOfFrame;
            var time = Clock.Now - start;
            speed += acceleration * time;
            done = time * speed;
            show(float.Clamp(done, 0, 1));
        }
    }

    private static void Place(Item item, Board from, Board to, Vector3 depth, float way, bool grows)
    {
        item.Transform.Position = Vector3.Lerp(from.GetBoardPos() + depth, to.GetBoardPos(), way);
        if (!grows) return;
        var size = 1 + 0.5f * (1 - way) * float.Min(1, way / Lift);
        item.Transform.LocalScale = new(size, size, size);
    }

    /// <summary>Takes the move, and lets everything that counts moves know.</summary>
    private static void CountMove()
    {
        LevelDeal.Move();
        MissionManager.Instance.MoveLimitApply();
        MissionManager.Instance.MissionInterval();
        ItemManager.Instance.IntervalApply();
        SwitchingApply?.Invoke();
        BaseStep.isItemStep = true;
    }
}
