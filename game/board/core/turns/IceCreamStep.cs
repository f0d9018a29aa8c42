/*
 * Counts the plays without a burst, separately for ice cream and its creators, and grows one block
 * beside a random source when either count reaches its stage interval. The counts live on from
 * play to play until a burst or a due spread clears them. Whatever happens, Step_Play ends by
 * handing over to the conveyer belt.
 */
namespace Velvet.BoardCore;

/// <summary>Lets ice cream spread to one piece beside it when none of it was hit.</summary>
public sealed class IceCreamStep : BaseStep
{
    private static readonly SQR_DIR[] Order = [SQR_DIR.TOP, SQR_DIR.BOTTOM, SQR_DIR.LEFT, SQR_DIR.RIGHT];

    private int iceCreamInterval;
    private int iceCreamCreatorInterval;

    public override void Step_Init()
    {
        (iceCreamInterval, iceCreamCreatorInterval) = (0, 0);
        IceCreamPanel.m_IceCreamBrust = false;
    }

    public override void Step_Play()
    {
        // A burst clears both counts and lowers the flag, so this play neither counts nor spreads.
        if (IceCreamPanel.m_IceCreamBrust) Step_Init();
        else if (IsDue()) Spread();
        MatchMgr.SetStep(StepType.ConveyerBelt);
    }

    private bool IsDue()
    {
        if (IceCreamPanel.m_Count > 0) iceCreamInterval++;
        if (IceCreamCreatorPanel.m_Count > 0) iceCreamCreatorInterval++;
        var stage = MatchMgr.m_CSD;
        var due = IceCreamPanel.m_Count > 0 && iceCreamInterval >= stage.IceCream_Interval
            || IceCreamCreatorPanel.m_Count > 0 && iceCreamCreatorInterval >= stage.IceCreamCreator_Interval;
        // Both restart together, though one alone may be due: with intervals 2 and 3, the second
        // count falls from 2 to 0. This holds even if Spread then finds no room.
        if (due) (iceCreamInterval, iceCreamCreatorInterval) = (0, 0);
        return due;
    }

    private static void Spread()
    {
        // Holds one entry per source and side, so a cell beside two sources is listed twice and is
        // twice as likely to be drawn.
        List<(Board Cell, Panel Source)> ways =
        [
            .. from cell in MatchMgr.m_ListBoard
               where !cell.IsPanelCage
               from source in cell.m_ListPanel
               where source is IceCreamPanel or IceCreamCreatorPanel
               from side in Order
               let beside = cell[side]
               where beside is { IsNowItemBrust: true, m_Item: NormalItem, IsPanelDestory: true, m_IsConveyerBeltBoard: false }
               select (beside, source),
        ];
        if (ways.Count == 0) return;
        var (target, from) = ways[RandomSource.Range(0, ways.Count)];
        (from as IceCreamCreatorPanel)?.CreateAnimation();
        // Ice cream passes on its own Defence, a creator gives 1; the goal below counts the same
        // number.
        var defence = from is IceCreamPanel ? from.Defence : 1;
        target.ItemDestroy();
        target.GenPanel(PanelType.IceCream_Block, defence, 0, null);
        if (target.GetPanel<IceCreamPanel>() is { } grown)
        {
            grown.Transform.LocalScale = new(0.25f, 0.25f, 0.25f);
            Tween.Scale(grown.Transform, 1, 0.5f).Ease(Ease.OutBack);
        }
        MissionMgr.MissionPlusCount(MissionType.IceCream, MissionKind.IceCream, defence);
        gemRound.SoundManager.PlayEffect("icecream_grows", false, 1);
    }
}
