using System.Collections;

namespace Velvet.BoardCore;

/// <summary>The goals and the moves of a level. What counts falls at once; what is shown falls when the flying picture has arrived.</summary>
public sealed partial class MissionManager : Component
{
    /// <summary>So many fit above the board.</summary>
    public const int MostGoals = 4;

    private const int PicturesInRow = 5;
    private const int FewMoves = 5;

    public enum MoveAddType
    {
        None,
        Continue,
        TruckStat,
    }

    /// <summary>Pictures on their way to each goal in the present wave; later ones start slower.</summary>
    private readonly int[] oderSpeed = new int[MostGoals];

    /// <summary>All pictures on their way, and when the latest has landed.</summary>
    private int flights;
    private float lastLanding;

    public static MissionManager Instance { get; private set; } = null!;

    [Fresh] public Stage CSD { get; private set; } = null!;

    /// <summary>What is left to do, in the order of the display.</summary>
    [Fresh] public List<MissionInfo> List_MsInfo_PC { get; } = [];

    /// <summary>What the display says.</summary>
    [Fresh] public List<MissionInfo> List_MsInfo_UI { get; } = [];

    /// <summary>The bomb that ran out in this turn.</summary>
    [Fresh] public Item? TimeBombOver { get; set; }
    [Fresh] public FailType m_FailType { get; set; }
    [Fresh] public MoveAddType m_MoveAddtype { get; private set; }

    /// <summary>Everything that was collected has arrived, and its counter has hopped.</summary>
    public bool AreGoalsCounted => flights == 0 && Clock.Now - lastLanding > CollectBlockPlayView.HopTime;

    public void MissionSetting(Stage stage)
    {
        (m_FailType, TimeBombOver, CSD) = (FailType.None, null, stage);
        UI_ThreeMatch.Instance.MoveLimitSetting(stage.LimitMove);
        StageGoals.Count(stage);
        FoodSetting(stage);
        List_MsInfo_PC.Clear();
        List_MsInfo_UI.Clear();
        foreach (var goal in stage.missionInfo)
        {
            if (List_MsInfo_PC.Count == MostGoals)
            {
                JxDebug.LogError("미션갯수가 4개 초과!!!!");
                break;
            }
            List_MsInfo_PC.Add(CopyOf(goal));
            List_MsInfo_UI.Add(CopyOf(goal));
        }
        UI_ThreeMatch.Instance.MissionInit(List_MsInfo_UI, stage.isScoreMission);
        SequenceInit();
    }

    /// <summary>Counts towards the first open goal of a kind; its picture flies there from <paramref name="target"/>.</summary>
    public void MissionApply(SceneObject? target, MissionType type, MissionKind kind, int index)
    {
        if (!StageGoals.AreOn(CSD, type) || FindOpen(kind) is not { } slot) return;
        Count(slot, index);
        if (target is null || kind == MissionKind.Jam) Arrive(slot, kind == MissionKind.Score ? index : 1);
        else Fly(slot, UI_ThreeMatch.Instance.GetMissionItemAnim(target, slot, kind, oderSpeed[slot], type == MissionType.Food, Land(slot)));
    }

    public void MissionApply_Stele(SceneObject target, MissionType type, MissionKind kind, int steletype)
    {
        if (FindOpen(kind) is not { } slot) return;
        Count(slot, 1);
        Fly(slot, UI_ThreeMatch.Instance.GetMissionItemAnim_Stele(target, slot, kind, oderSpeed[slot], true, steletype, Land(slot)));
    }

    /// <summary>Raises a goal: ice cream has grown.</summary>
    public void MissionPlusCount(MissionType type, MissionKind kind, int cnt)
    {
        var slot = List_MsInfo_PC.FindIndex(goal => goal.kind == kind);
        if (type == MissionType.Score || !StageGoals.AreOn(CSD, type) || slot < 0 || LevelDeal.Won is not null) return;
        List_MsInfo_PC[slot].count += cnt;
        Arrive(slot, -cnt);
    }

    public int GetMissionLeftCnt(MissionKind kind) => List_MsInfo_PC.Find(goal => goal.kind == kind)?.count ?? 0;

    public bool CheckMissionClear() => List_MsInfo_PC.TrueForAll(static goal => goal.count < 1);

    public bool CheckMissionFail()
    {
        if (TimeBombOver != null) m_FailType = FailType.TimeBombOver;
        return TimeBombOver != null || CSD.LimitMove < 1;
    }

    /// <summary>Lets a bomb that ran out explode and the last pictures land, then goes on.</summary>
    public void MissionFailAnimation(Action complete) => StartRoutine(CoMissionFail(complete));

    /// <summary>Begins a new wave of flying pictures.</summary>
    public void SequenceInit() => Array.Clear(oderSpeed);

    protected override void OnCreate() => Instance = this;

    private IEnumerator CoMissionFail(Action complete)
    {
        if (CSD.LimitMove > 0 && TimeBombOver is { } bomb)
        {
            EffectManager.Instance.BombEffect(bomb.Transform.Position, ColorType.None);
            yield return Wait.Seconds(0.3f);
            EffectManager.Instance.BigBrustEffect(bomb.Transform.Position);
            gemRound.SoundManager.PlayEffect("timebomb_explode", false, 1);
            yield return Wait.Seconds(1);
        }
        // The offer names the numbers that the goals show.
        yield return Wait.Until(() => AreGoalsCounted);
        complete();
    }

    /// <summary>The last goal wins the level, whatever still falls.</summary>
    private void Count(int slot, int count)
    {
        List_MsInfo_PC[slot].count -= count;
        if (CheckMissionClear()) LevelDeal.Win();
    }

    private int? FindOpen(MissionKind kind)
    {
        var slot = List_MsInfo_PC.FindIndex(goal => goal.kind == kind && goal.count > 0);
        return slot < 0 ? null : slot;
    }

    private void Fly(int slot, IEnumerator flight)
    {
        flights++;
        StartRoutine(flight);
        oderSpeed[slot] = oderSpeed[slot] < PicturesInRow ? oderSpeed[slot] + 1 : 0;
    }

    private Action Land(int slot) => () =>
    {
        gemRound.SoundManager.PlayEffect("move_make", false, 1);
        flights--;
        lastLanding = Clock.Now;
        Arrive(slot, 1);
    };

    private void Arrive(int slot, int count)
    {
        List_MsInfo_UI[slot].count -= count;
        UI_ThreeMatch.Instance.MissionUpdate(slot, List_MsInfo_UI[slot]);
    }

    private static MissionInfo CopyOf(MissionInfo goal)
    {
        var copy = new MissionInfo();
        copy.Copy(goal);
        return copy;
    }
}
