/*
 * Runs a colour bomb through phases that Update steps through: a booster opens first, then lasers
 * fly and land, a pause follows, and the targets are cleared. The constructor locks the bomb's
 * cell and Start gathers the targets, so Start must come before the first Update. The steps share
 * targetElems, into which lasers point by index, so nothing is removed from it until the clearing
 * starts. Done gives back the drop locks and lowers the count of running bombs that Start raised.
 */
namespace Velvet.GridCore;

/// <summary>
/// A colour bomb sends a laser to every piece of a colour, holds them where they are, and clears them together. With another special
/// piece it turns them into such pieces first, which then go off one by one.
/// </summary>
public sealed partial class ElimColorCmd : BaseCommand
{
    private const ElimSource Source = ElimSource.ColorBomb | ElimSource.Bomb;
    private const float ExplosionOfProp = 1.2f;

    private readonly GridModel gridModel = Controller.level.currGrid;
    private readonly int row;
    private readonly int col;
    private readonly bool isColorProp;

    /// <summary>Matches that came with the swap: their special pieces are born where the colour goes.</summary>
    private readonly List<MatchInfo>? bombsGen;
    private readonly ElementModel? otherElem;

    /// <summary>Sits in the cell of the bomb until it is over, and locks the targets.</summary>
    private readonly ElementModel effectElem;
    private readonly CellModel? colorCell;

    /// <summary>In the order of their lasers.</summary>
    private readonly List<ElementModel> targetElems = [];
    private readonly List<Laser> lasers = [];
    private readonly List<CellModel> lockCells = [];

    private ElementColor targetColor;
    private Phase phase;
    private float timeCount;
    /// <summary>
    /// Targets before this index have been shot at or passed over; it never goes back.
    /// </summary>
    private int targetIndex;
    /// <summary>
    /// Lasers still under way. The pause cannot begin until this is back at 0.
    /// </summary>
    private int flyCount;
    private bool isElimOneByOne;
    private float elimTimeCount;

    /// <summary>
    /// A given colour wins over the one that the cell shows; with neither, it stays None until
    /// Start picks one.
    /// </summary>
    public ElimColorCmd(int row, int col, ElementColor color, bool isColorProp, List<MatchInfo>? bombsGen)
    {
        (this.row, this.col, this.isColorProp, this.bombsGen) = (row, col, isColorProp, bombsGen);
        effectElem = ElementModel.CreateBomb(BombType.Color, ElementColor.None);
        effectElem.SetPosition(row, col);
        colorCell = gridModel.GetCellAt(row, col);
        colorCell?.AddOneDropLocker();
        targetColor = color != ElementColor.None ? color : colorCell?.showedColor ?? ElementColor.None;
        ShowBomb(colorCell?.element);
        // With magic mirrors no birth is put off here, since StartEliminate hands their match to
        // EliminateMatches.
        if (targetColor != ElementColor.MagicMirror) AwaitBirths();
    }

    /// <summary>Something hit the bomb, which has left its cell already.</summary>
    public ElimColorCmd(ElementModel colorElem) : this(colorElem.row, colorElem.col, ElementColor.None, false, null)
    {
        // The cell no longer holds the bomb, so the view to hide is found through the element
        // itself.
        ShowInPlaceOf(colorElem);
        effectElem.elimLocker = effectElem;
        if (colorCell != null) colorCell.element = effectElem;
    }

    /// <summary>
    /// The chained constructor runs before otherElem is set, so nothing called from there may
    /// depend on it.
    /// </summary>
    public ElimColorCmd(ElementModel colorElem, ElementModel otherElem) : this(colorElem.row, colorElem.col, otherElem.color, false, null)
    {
        ShowInPlaceOf(colorElem);
        (this.otherElem, otherView) = (otherElem, gridView?.GetElement(otherElem));
    }

    /// <summary>
    /// Only a booster begins with OpeningProp. The others follow in this order, and Enter sets the
    /// clock back to 0 at each change.
    /// </summary>
    private enum Phase
    {
        OpeningProp,
        Lasers,
        Pausing,
        Eliminating,
    }

    /// <summary>
    /// False for a jelly, a fish and a bomb of any other type.
    /// </summary>
    private bool IsOtherElemComplex =>
        otherElem is { isBomb: true } other && (BombType)other.subType is BombType.Horizontal or BombType.Vertical or BombType.Square or BombType.Cross;

    /// <summary>Targets turn into what the bomb was swapped with.</summary>
    private bool ConvertsTargets => otherElem is { isBomb: true } or { isFish: true };

    /// <summary>Magic mirrors go off as the match that came with the swap.</summary>
    private MatchInfo? MirrorMatch =>
        targetColor == ElementColor.MagicMirror && bombsGen is [{ complex: not null } match] ? match : null;

    /// <summary>A new round: every colour is free again.</summary>
    public static void Reset() => ColorBombChoice.Reset();

    public override void Start()
    {
        // The count before this bomb sets the depth of its lasers: the first bomb starts at -1,
        // the second at -2. At 0.01 for each laser, a hundred fit in between.
        StackLasers(ColorBombChoice.Running++);
        if (targetColor == ElementColor.None) targetColor = ColorBombChoice.Take(Controller.level, Engine, IsOtherElemComplex);
        // A jelly or fish from the swap is a target itself, and the first in the list.
        if (otherElem != null && !IsOtherElemComplex) targetElems.Add(otherElem);
        Engine.GetColorBombTargets(targetColor, targetElems, IsOtherElemComplex);
        phase = isColorProp ? Phase.OpeningProp : Phase.Lasers;
        Combine();
        Sound?.RainbowBombBoomStep("Combine");
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        switch (phase)
        {
            case Phase.OpeningProp:
                OpenProp();
                break;
            case Phase.Lasers:
                // Landing comes first, so a laser sent in this frame is not aged by it, and
                // SendLasers sees how many are really still flying.
                LandLasers(deltaTime);
                SendLasers();
                break;
            case Phase.Pausing:
                if (timeCount >= GameConfig.COLOR_DELAY_TIME) StartEliminate();
                break;
            case Phase.Eliminating:
                GoOnEliminating(deltaTime);
                break;
        }
    }

    protected override void Done()
    {
        ColorBombChoice.Running--;
        Controller.levelLog.bombExplode++;
        // The list has one entry for each lock taken, so a cell that was locked twice is released
        // twice.
        foreach (var cell in lockCells) cell.RemoveOneDropLocker();
        colorCell?.RemoveOneDropLocker();
        base.Done();
    }

    /// <summary>
    /// Ties each special piece to the piece that is in its cell now; EliminateTarget asks for it
    /// when that one is cleared.
    /// </summary>
    private void AwaitBirths()
    {
        foreach (var match in bombsGen ?? [])
        {
            if (match.complex is { } special && match.complexFixedCell?.element is { } place) Engine.AddDelayBornElement(place, special);
        }
    }

    private void Enter(Phase phase) => (this.phase, timeCount) = (phase, 0);

    private void OpenProp()
    {
        if (timeCount >= ExplosionOfProp) ExplodeOnce();
        if (timeCount >= GameConfig.COLOR_PROP_DELAY_TIME) Enter(Phase.Lasers);
    }

    /// <summary>
    /// Time beyond an interval carries over: 2.5 intervals send two lasers and leave half of one,
    /// so slow frames cost no lasers. The phase ends only when no target is left and each laser has
    /// landed; the colour is then given back for other bombs.
    /// </summary>
    private void SendLasers()
    {
        while (timeCount > GameConfig.COLOR_START_TRAIL_INTERVAL && HasTargetsLeft())
        {
            SendNextLaser();
            timeCount -= GameConfig.COLOR_START_TRAIL_INTERVAL;
        }
        if (HasTargetsLeft() || flyCount > 0) return;
        ColorBombChoice.GiveBack(targetColor);
        Explode();
        Enter(Phase.Pausing);
    }

    /// <summary>Pieces of the colour that have fallen in meanwhile are targets too.</summary>
    private bool HasTargetsLeft()
    {
        SkipLostTargets();
        if (targetIndex < targetElems.Count) return true;
        Engine.GetColorBombTargets(targetColor, targetElems, IsOtherElemComplex);
        return targetIndex < targetElems.Count;
    }

    /// <summary>
    /// Pieces that died or were locked since they were listed get no laser. They stay in the list,
    /// because removing them would shift the indices that lasers hold.
    /// </summary>
    private void SkipLostTargets()
    {
        while (targetIndex < targetElems.Count && targetElems[targetIndex] is { isDead: true } or { isElimLocked: true }) targetIndex++;
    }

    private void SendNextLaser()
    {
        var target = targetElems[targetIndex];
        // Marks the piece as held by this bomb until StartEliminate, while the drop lock on its
        // cell lasts until Done.
        target.elimLocker = effectElem;
        if (gridModel.GetCellAt(target.position) is { } cell)
        {
            cell.AddOneDropLocker();
            lockCells.Add(cell);
        }
        lasers.Add(new(targetIndex, SkelColorLaser.ReachTime(new(target.col - col, target.row - row))));
        flyCount++;
        targetIndex++;
        ShowLaser(target);
        Sound?.RainbowBombBoomStep("StartTrail");
        // Swapped with a bomb, the target counts as collected now, before Convert can replace it
        // by a piece without a colour.
        if (otherElem is not { isBomb: true }) return;
        Engine.CollectElement(target);
        Engine.AddCollectJellyForLawnmoverCmd(target);
    }

    private void LandLasers(float deltaTime)
    {
        foreach (var laser in lasers)
        {
            // Zero or less means landed. A laser crosses zero once, so flyCount falls once for it;
            // its time must therefore start above zero.
            if (laser.TimeLeft <= 0) continue;
            laser.TimeLeft -= deltaTime;
            if (laser.TimeLeft > 0) continue;
            flyCount--;
            if (ConvertsTargets && targetElems[laser.Target].IsJellyOrMarkedJelly) Convert(laser.Target);
            // Read from the list again, since Convert may just have put a new piece at this index.
            ShowHeld(targetElems[laser.Target]);
        }
    }

    private void Convert(int index)
    {
        var old = targetElems[index];
        Controller.OnCollectElementForCarEvent(old, 0);
        var special = otherElem!.isFish ? ElementModel.CreateFish(targetColor, BombType.None) : CreateBombLikeOther();
        Engine.ReplaceElement(old, special, true, true);
        targetElems[index] = special;
    }

    private ElementModel CreateBombLikeOther()
    {
        var type = (BombType)otherElem!.subType;
        // Striped bombs get a direction by chance for each target, whichever way the swapped one
        // pointed; the other types are copied.
        if (type is BombType.Horizontal or BombType.Vertical) type = RandomSource.Range(0, 2) == 0 ? BombType.Horizontal : BombType.Vertical;
        var bomb = ElementModel.CreateBomb(type, ElementColor.None);
        bomb.isMadeByRainbow = true;
        return bomb;
    }

    private void StartEliminate()
    {
        Enter(Phase.Eliminating);
        // Comes before EliminateSelf, which destroys the bomb's view: effects that hang in it are
        // moved out first so that they can fade.
        ClearEffects();
        Sound?.RainbowBombBoomStep("StartEliminate");
        EliminateSelf();
        // Released before any clearing, because EliminateNext drops pieces that are still locked.
        foreach (var laser in lasers) targetElems[laser.Target].elimLocker = null;
        if (ConvertsTargets)
        {
            isElimOneByOne = true;
            EliminateNext();
            return;
        }
        var mirrorMatch = MirrorMatch;
        foreach (var laser in lasers)
        {
            // Cells of a mirror match are left out, as EliminateMatches clears them below.
            if (gridModel.GetCellAt(targetElems[laser.Target].position) is { } cell && mirrorMatch?.matchCells.Contains(cell) != true)
                EliminateTarget(cell, targetElems[laser.Target]);
        }
        if (mirrorMatch != null) Engine.EliminateMatches(bombsGen!);
        Engine.StartSideEliminate();
        Engine.StartSideShake();
        // GoOnEliminating ends the command only once this list is empty.
        targetElems.Clear();
    }

    private void EliminateTarget(CellModel cell, ElementModel target)
    {
        Engine.TryAddSideShake(cell.pos, null, 0.1f, 0.2f);
        Engine.EliminateCell(cell, Source, false, colorCell, null);
        Engine.SetCellRecvDelayTime(cell, GameConfig.ELIMINATE_TIME);
        // The special piece is born only if the clearing has emptied the cell; whatever still sits
        // there keeps its place.
        if (Engine.GetDelayBornElement(target) is { } born && !cell.HasElement()) BeBorn(cell, born);
    }

    private void BeBorn(CellModel cell, ElementModel born)
    {
        born.SetPosition(cell.row, cell.col);
        cell.AddElement(born);
        ShowBorn(born);
    }

    private void GoOnEliminating(float deltaTime)
    {
        elimTimeCount += deltaTime;
        while (isElimOneByOne && elimTimeCount > GameConfig.COLOR_TRIGGER_INTERVAL && targetElems.Count > 0)
        {
            EliminateNext();
            elimTimeCount -= GameConfig.COLOR_TRIGGER_INTERVAL;
        }
        // Both are needed: the last piece may go off after the time is up, and an empty list alone
        // would release the cells too early.
        if (timeCount >= GameConfig.ELIMINATE_TIME && targetElems.Count == 0) Done();
    }

    /// <summary>The latest target that is still there goes off.</summary>
    private void EliminateNext()
    {
        // Works from the end and drops what can no longer go off. With A, B and a dead C, C is
        // dropped and B goes off in the same call; A waits for the next interval.
        while (targetElems.Count > 0)
        {
            var target = targetElems[^1];
            targetElems.RemoveAt(targetElems.Count - 1);
            if (target.isDead || target.isElimLocked || gridModel.GetCellAt(target.position) is not { } cell) continue;
            Engine.EliminateCell(cell, Source, false, colorCell, null);
            Engine.SetCellRecvDelayTime(cell, GameConfig.ELIMINATE_TIME);
            Engine.StartSideEliminate();
            return;
        }
    }

    /// <summary>The bomb goes, and with it the piece that it was swapped with. What a booster fell on goes like any target.</summary>
    private void EliminateSelf()
    {
        HideBomb();
        if (otherElem != null)
        {
            Engine.StartSideEliminate();
            Engine.SetCellRecvDelayTime(gridModel.GetCellAt(otherElem.position), GameConfig.ELIMINATE_TIME);
            HandOnOther();
        }
        else if (colorCell is { } cell)
        {
            effectElem.elimLocker = null;
            effectElem.hp = 0;
            if (cell.element == effectElem) cell.element = null;
            else if (cell.element is { isElimLocked: false }) Engine.EliminateCell(cell, ElimSource.ColorBomb, !isColorProp, cell, null);
        }
        Engine.SetCellRecvDelayTime(colorCell, GameConfig.ELIMINATE_TIME);
    }

    private sealed class Laser(int target, float time)
    {
        /// <summary>A place in the list of targets, whose piece may be replaced.</summary>
        public int Target => target;
        /// <summary>
        /// Seconds until it reaches its target, counted down by LandLasers.
        /// </summary>
        public float TimeLeft { get; set; } = time;
    }
}
