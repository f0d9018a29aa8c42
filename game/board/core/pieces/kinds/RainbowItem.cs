/*
 * Passes its burst and its swaps to the ability manager, chosen by the partner's type. Completion
 * takes one of two ways: the ability receives the callback, or this class passes it to
 * CompleteNextStep once the ability has been called.
 */
namespace Velvet.BoardCore;

/// <summary>Clears a colour, or turns it into what it is swapped with.</summary>
public sealed class RainbowItem : SpecialItem
{
    /// <summary>What both colourless specials can be swapped with.</summary>
    internal static readonly ItemType[] AllColoured =
    [
        ItemType.Normal, ItemType.Butterfly, ItemType.Line_X, ItemType.Line_Y, ItemType.Line_C, ItemType.Bomb, ItemType.Rainbow,
        ItemType.JellyBear, ItemType.TimeBomb, ItemType.Mystery, ItemType.Chameleon, ItemType.JellyMon, ItemType.Key,
    ];

    protected override ItemType[] Partners => AllColoured;
    protected override MissionKind Kind => MissionKind.Rainbow;

    public override void Init(Board board, ItemType type, ColorType color, int val, bool copy)
    {
        base.Init(board, type, color, val, copy);
        // Comes after the base set-up, so that the first sprite stands whatever colour was passed
        // in.
        SetSprite(0);
    }

    public override void Brust(Action Complete, ItemType type) => m_AbilityMgr.Ability_Rainbow(m_Board, Complete);

    /// <summary>
    /// Rainbow and the default case return early because their abilities hold the callback; going
    /// on to CompleteNextStep would hand it out twice. A Key or a JellyBear takes the default case.
    /// </summary>
    protected override bool GoOffWith(ItemType partner, Action complete)
    {
        switch (partner)
        {
            case ItemType.Butterfly: m_AbilityMgr.Ability_RainbowButterfly(m_Board); break;
            case ItemType.Line_X or ItemType.Line_Y: m_AbilityMgr.Ability_RainbowLine(m_Board); break;
            case ItemType.Line_C: m_AbilityMgr.Ability_RainbowCross(m_Board); break;
            case ItemType.Bomb: m_AbilityMgr.Ability_RainbowBomb(m_Board); break;
            case ItemType.Rainbow: m_AbilityMgr.Ability_RainbowRainbow(m_Board, complete); return true;
            default: m_AbilityMgr.Ability_RainbowNormal(m_Board, complete); return true;
        }
        return CompleteNextStep(complete);
    }
}
