namespace Velvet.BoardCore;

/// <summary>Butterflies fly to where they help most, and may carry another special there.</summary>
public sealed partial class AbilityManager
{
    private static readonly Vector3 Nearer = new(0, 0, -1);

    /// <summary>Sends one off; <paramref name="combine"/> is the special that it carries, none for its own burst.</summary>
    public void Ability_Butterfly(Board bd, ColorType color, ItemType combine)
    {
        GlobalEventObserver.InvokeTriggerSpecialAbilityEvent(ItemType.Butterfly);
        if (GetFlyTargetBoard(bd.m_IsJamBoard) is not { } target || bd.CreateItem(ItemType.Butterfly, color) is not ButterFlyItem butterfly) return;
        butterfly.Animation_Fly();
        var trail = EffectMgr.ButterflyEffect(butterfly.Transform, color);
        Sound("butterfly_ready");
        Reserve(target, true);
        butterfly.Transform.Position += Nearer;
        var isJam = bd.m_IsJamBoard;
        Await(butterfly.InitFly(bd.GetBoardPos(), target.GetBoardPos(), () =>
        {
            trail.LetGo();
            Reserve(target, false);
            if (isJam) target.JamPanelCreate();
            Arrive(butterfly, target, color, combine);
        }));
    }

    private void Arrive(ButterFlyItem butterfly, Board target, ColorType color, ItemType combine)
    {
        if (combine == ItemType.Bomb)
        {
            Reserve(target, true);
            Ability_Bomb(target, butterfly, 1, () =>
            {
                Reserve(target, false);
                HitDirectly(target);
                butterfly.Destroy();
            });
            return;
        }
        HitDirectly(target);
        switch (combine)
        {
            case ItemType.Line_X: Ability_LineX(target, color); break;
            case ItemType.Line_Y: Ability_LineY(target, color); break;
            case ItemType.Line_C: Ability_Cross(target, color); break;
        }
        butterfly.Destroy();
    }

    /// <summary>Marks a cell as busy, so that it stays as it is and no other butterfly flies there; or sets it free again.</summary>
    private static void Reserve(Board cell, bool reserved) => (cell.m_ItemBrusting, cell.m_PanelBrusting, cell.m_DropAnim) = (reserved, reserved, reserved);
}
