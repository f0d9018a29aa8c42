/*
 * Takes one hit on a piece through its effects. EliminateElement lowers the hit points, then
 * builds an ElementHit that the later steps share: VisitCells fills it with what lies under and
 * around the piece, CollectElement counts the piece toward its goals, and the command from its
 * kind shows the hit. After that additions below are crushed, neighbours are queued in
 * sideElimCells, and FollowEnd starts what the end of the piece brings. The order matters, since
 * later steps read what earlier ones put into the hit.
 */
namespace Velvet.GridCore;

/// <summary>A piece is hit: its points, goals, what is shown, what lay under it, and its neighbours.</summary>
public sealed partial class Engine
{
    public int EliminateElement(
        CellModel cellmodel, ElementModel element, CellModel? jamSourceCell, bool elimSilently, ElimSource source, SideElimData? sideElimInfo)
    {
        if (element.isDead) return 0;
        // With notElim set, the hit runs its course but costs no hit points. StopsHit sets it for
        // a magic mirror that is matched under an obstacle.
        if (!element.notElim) element.Eliminate();
        Controller.OnCollectElementForCarEvent(element, 0);

        // Built after Eliminate, because Gone is worked out once, when the hit is created. Built
        // earlier, it would miss that this hit was the last.
        var hit = new ElementHit(this, element, source, sideElimInfo);
        VisitCells(hit, cellmodel, jamSourceCell);
        // From its first hit on, a stone can be hit from the side, and Reaches already sees this
        // below.
        if (element.type == ElementType.Stone) element.isSideElimByMatch = true;
        if (hit.IsCounted) hit.TargetIndex = CollectElement(element);
        // TargetIndex must be set by now, as OnHit is given the hit. A silent hit skips OnHit
        // altogether, not just its command.
        if (!elimSilently && element.kind.OnHit(hit) is { } command) commander.AddCommand(command);
        foreach (var addition in hit.Additions)
        {
            if (Reaches(hit, addition)) CrushAddition(addition, true);
        }
        QueueSideHits(hit);
        if (hit.Gone) FollowEnd(hit);
        return 0;
    }

    /// <summary>Counts a piece toward its goal and lets it fly there; gives the goal, or -1.</summary>
    internal int CollectElement(ElementModel element)
    {
        var view = currGridView?.GetElement(element);
        if (element.isMarkedJelly) CollectOriginal(element, view as ElementMarkedJelly);
        var targetIndex = CountToward(ItemType_N.Element, (int)element.type, element.color);
        if (targetIndex < 0) return targetIndex;
        if (element.kind.HoldTimeForGoal is > 0 and var seconds) SetCellRecvDelayTime(element.range, seconds);
        // Umbrellas first show their last colour.
        if (!element.isUmbrella) view?.ShowCollectAnim(targetIndex);
        return targetIndex;
    }

    /// <summary>A marked jelly also counts as a plain one.</summary>
    private void CollectOriginal(ElementModel marked, ElementMarkedJelly? view)
    {
        var targetIndex = CountToward(ItemType_N.Element, (int)ElementType.Jelly, marked.color);
        if (targetIndex >= 0) view?.ShowOriginalCollected(targetIndex);
        // This jelly has not been counted as a marked one yet: with one still wanted the label
        // stays, with none it goes.
        if (level.CheckThenGetRemainNumOfTarget(ItemType_N.Element, (int)ElementType.MarkedJelly, marked.color) < 1) view?.ShowLabelGone();
    }

    /// <summary>The colour that an umbrella takes from a hit, which flies into it.</summary>
    internal ElementColor GiveColor(ElementHit hit)
    {
        var umbrella = hit.Element;
        var (color, from) = hit.Side is { } side ? (side.color, side.pos) : (MissileColor(hit), umbrella.position);
        EffectController.current?.UmbrellaSideElimParticleFly(
            new(from.col, from.row), new(umbrella.col + 0.5f, umbrella.row + 0.5f), color);
        return color;
    }

    /// <summary>A firework never brings the last of several colours.</summary>
    private static ElementColor MissileColor(ElementHit hit)
    {
        var wanted = hit.Element.umbrellaColorsToGet;
        if (!hit.Source.Has(ElimSource.FireWork) || wanted.Count == 0) return ElementColor.None;
        // The loop below counts this down to pick by position: place 1 passes the first colour and
        // gives the second.
        var place = wanted.Count > 1 ? RandomSource.Range(0, wanted.Count - 1) : 0;
        foreach (var color in wanted)
        {
            if (place-- == 0) return color;
        }
        return ElementColor.None;
    }

    private void VisitCells(ElementHit hit, CellModel hitCell, CellModel? jamSource)
    {
        var element = hit.Element;
        var range = element.range;
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                if (board.GetCellAt(row, col) is not { } cell || cell.element != element) continue;
                cell.OnEliminateElement();
                hit.MetRoad |= cell.HasRoadNode();
                // An exact hit takes what lies under the hit cell, even if the piece survives.
                // Other hits wait until the piece is gone, then take what lies under all of its
                // cells, each addition once.
                if (cell.addition is { } addition && (hit.IsExact ? cell == hitCell : hit.Gone) && !hit.Additions.Contains(addition))
                    hit.Additions.Add(addition);
                if (hit.Gone && jamSource is { hasJam: true } && element.isMatchElement) SprawlJam(cell, 0);
                if (cell.HasMice) miceHelper.MouseTouched(new(cell.collectionModel!, cell), hit.Source.Has(ElimSource.Spoon));
                if (element.isMatchElement || element.isColorBomb) AddNeighbours(hit, cell);
            }
        }
    }

    private void AddNeighbours(ElementHit hit, CellModel cell)
    {
        foreach (var direction in SIDE_DIRECTIONS)
        {
            var (row, col) = (cell.row + (int)direction.Y, cell.col + (int)direction.X);
            if (hit.Element.range.Contains(row, col) || board.GetActiveCellAt(row, col) is not { } side) continue;
            if (!hit.SideCells.Contains(side)) hit.SideCells.Add(side);
        }
    }

    /// <summary>
    /// The last two conditions belong together: a piece that is open to side hits reaches an
    /// addition that allows for it, as a stone does.
    /// </summary>
    private static bool Reaches(ElementHit hit, AdditionModel addition) => addition.isElimOnUpDead
        && (hit.IsExact || hit.Element.isMatchElement || hit.Element.isBomb || hit.Element.isSideElimByMatch && addition.isElimBySideElimUp);

    /// <summary>Neighbours hear of it once the whole blast or match is through.</summary>
    private void QueueSideHits(ElementHit hit)
    {
        if (hit.SideCells.Count == 0) return;
        var byMatch = hit.Source.Has(ElimSource.Match | ElimSource.ColorBomb);
        var cause = new SideElimData(hit.Element.color, hit.Element.position);
        foreach (var cell in hit.SideCells)
        {
            // Matches and colour bombs ask one flag of the neighbour, other hits ask another.
            // Cells in currCheckMatchCells are left out.
            if (!(byMatch ? cell.isSideElimByMatch : cell.isSideElimByPoint) || currCheckMatchCells.Contains(cell)) continue;
            if (sideElimCells.Contains(cell) && cell.element is not { allowMultiSideElim: true }) continue;
            // The two lists run in step: a cell and its cause share an index, so they must grow
            // together.
            sideElimCells.Add(cell);
            sideElimSourceData.Add(cause);
        }
    }

    /// <summary>What comes of a piece that has gone.</summary>
    private void FollowEnd(ElementHit hit)
    {
        var element = hit.Element;
        // In jamming time a bomb pays out and skips the other two branches. At other times it goes
        // through them like other pieces.
        if (element.isBomb && Controller.PlayStep == LevelPlayStep.JammingTime) PayForBomb(element);
        else if (element.IsJellyOrMarkedJelly)
        {
            comboElimCount++;
            AddCollectJellyForLawnmoverCmd(element);
        }
        else FollowEndOf(element);
        if (hit.MetRoad && element.kind.ClearsRoad) CheckFairy();
    }

    private void FollowEndOf(ElementModel element)
    {
        switch (element.type)
        {
            case ElementType.WaterPot:
                board.water?.SetWaterOffset(-1);
                break;
            case ElementType.CottonCandy:
                round.isCottonEliminated = true;
                currGridView?.UpdateCornerItemViews(element.range);
                break;
            case ElementType.HoneyJar:
                commander.AddCommand(new SplashHoneyCmd(element));
                break;
            case ElementType.AntiqueBox:
                if (board.GetCellAt(element.position) is { collectionModel.type: CollectionType.Antique } cell) cell.ReleaseCollection();
                break;
            case ElementType.Lawnmower:
                // The constructor closes the first cells of the way at once, before pieces can
                // fall into them.
                commander.AddCommand(new TriggerLawnmowerCmd(element));
                break;
            case ElementType.Telephone:
                board.ForgetSilentTelephone(element);
                break;
        }
    }

    private void PayForBomb(ElementModel bomb)
    {
        var scale = Controller.boardScale;
        commander.AddCommand(new FlyingCashCmd(LevelSetConfig.Current.GetBombReward((BombType)bomb.subType), bomb.col * scale, bomb.row * scale));
    }
}
