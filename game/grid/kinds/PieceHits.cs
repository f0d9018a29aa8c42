/*
 * Maps each type of piece to what a hit on it does: the command that shows the hit, which hits
 * count for a goal and how long its cells stay closed. Of gives the special entry or else the
 * usual one. Bombs take a further step through BombOf, which picks the command by the bomb's own
 * type and may give none.
 */
namespace Velvet.GridCore;

/// <summary>The column of the table of pieces that tells what a hit does.</summary>
internal static class PieceHits
{
    /// <summary>
    /// Shared by all types without an entry of their own: a plain command, each hit counted, and
    /// the default closing time.
    /// </summary>
    private static readonly PieceHit Usual = new(Plain);

    /// <summary>
    /// Entries name only what differs from the defaults of PieceHit. Those with CloseTime alone
    /// still count each hit; those with a null Show have no command at all, so callers must check
    /// Show before invoking it.
    /// </summary>
    private static readonly Dictionary<ElementType, PieceHit> Special = new()
    {
        [ElementType.Bomb] = new(static hit => BombOf(hit)),
        [ElementType.Fish] = new(static hit => new ElimFishCmd(hit.Element, hit.Engine.sharedFishFinders)),
        [ElementType.FireWork] = new(
            static hit => new ElimFireWorkCmd(hit.Element, hit.TargetIndex, hit.Engine.sharedFireWorkFinders), CountedHits.Last, GameConfig.FIREWORK_RECV_DELAY),
        [ElementType.Button] = new(static hit => new ElimButtonElemCmd(hit.Element, hit.TargetIndex), CountedHits.Last),
        [ElementType.Lock] = new(static hit => new ElimLockCmd(hit.Element, hit.TargetIndex)),
        [ElementType.AddStep] = new(static hit => new ElimAddStepElemCmd(hit.Element)),
        [ElementType.EndlessWell] = new(static hit => new ElimEndlessWallCmd(hit.Element)),
        [ElementType.Alternater] = new(static hit => new ElimAlternatorCmd(hit.Element, hit.TargetIndex), CountedHits.Last),
        [ElementType.Umbrella] = new(static hit => new ElimUmbrellaCmd(hit.Element, hit.Engine.GiveColor(hit), hit.TargetIndex), CountedHits.Last),
        [ElementType.Lamp] = new(static hit => new ElimLampCmd(hit.Element), CountedHits.Last),
        [ElementType.Key] = new(static hit => new ElimKeyCmd(hit.Element)),
        [ElementType.RedCarpetRolls] = new(static hit => new ElimRedCarpetRollsCmd(hit.Element)),
        [ElementType.TrainTicket] = new(static hit => new ElimTicketCmd(hit.Element)),
        [ElementType.Table] = new(Plain, CountedHits.Last),
        [ElementType.CuckooClock] = new(Plain, CountedHits.Last),
        [ElementType.Door] = new(Plain, CountedHits.Last),
        [ElementType.Statue] = new(Plain, CountedHits.Last),
        [ElementType.Telephone] = new(Plain, CountedHits.Last),
        [ElementType.AntiqueBox] = new(Plain, CloseTime: GameConfig.ANTIQUEBOX_RECV_DELAY),
        [ElementType.FlyMob] = new(Plain, CloseTime: GameConfig.FLYMOB_RECV_DELAY),
        [ElementType.MiceBox] = new(Plain, CloseTime: GameConfig.MICEBOX_RECV_DELAY),
        [ElementType.Lawnmower] = new(null, CountedHits.None),
        [ElementType.TrainCarriage] = new(null, CountedHits.None),
    };

    /// <summary>
    /// Horizontal and vertical bombs share one command, which receives the bomb itself.
    /// </summary>
    private static readonly Dictionary<BombType, Func<ElementModel, BaseCommand>> Bombs = new()
    {
        [BombType.Horizontal] = static bomb => new ElimStripedCmd(bomb),
        [BombType.Vertical] = static bomb => new ElimStripedCmd(bomb),
        [BombType.Square] = static bomb => new ElimSquareNoColorCmd(bomb, 1),
        [BombType.Cross] = static bomb => new ElimSquareNoColorCmd(bomb, 2),
        [BombType.Color] = static bomb => new ElimColorCmd(bomb),
        [BombType.BigBomb2x2] = static bomb => new ElimColorColorCmd(bomb),
    };

    /// <summary>
    /// Never null, even for a type that is not listed.
    /// </summary>
    public static PieceHit Of(ElementType type) => Special.GetValueOrDefault(type, Usual);

    private static ElimElementCmd Plain(ElementHit hit) => new(hit.Element, hit.TargetIndex);

    /// <summary>The large bomb bears some hits before it goes off.</summary>
    private static BaseCommand? BombOf(ElementHit hit)
    {
        // Set before any return, so even a hit that only wears the large bomb down marks the
        // round.
        hit.Engine.roundInfo.isAnyBombExploded = true;
        var bomb = hit.Element;
        // Asked before the subtype is read: a bomb of this colour goes off as a striped one
        // whatever its subtype.
        if (bomb.color == ElementColor.MagicMirror) return new ElimStripedCmd(bomb);
        var type = (BombType)bomb.subType;
        // While it still lives, a hit only refreshes its view, if there is one, and gives no
        // command. Once it is dead, the hit falls through to the table and gets ElimColorColorCmd.
        if (type == BombType.BigBomb2x2 && !bomb.isDead)
        {
            hit.Engine.currGridView?.GetElement(bomb)?.UpdateView();
            return null;
        }
        // A bomb type without an entry gives null, and so shows nothing.
        return Bombs.GetValueOrDefault(type)?.Invoke(bomb);
    }
}
