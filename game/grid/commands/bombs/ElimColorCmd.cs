using System.Collections.Generic;
using System.Linq;
using Velvet.Actions;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>
/// A colour bomb sends a laser to every piece of a colour, holds them where they are, and clears them together. With another special
/// piece it turns them into such pieces first, which then go off one by one.
/// </summary>
public sealed partial class ElimColorCmd : BaseCommand
{
    private const ElimSource Source = ElimSource.ColorBomb | ElimSource.Bomb;
    private const float OpeningOfProp = 1.55f;
    private const float ExplosionOfProp = 1.2f;
    private const float TimeBetweenLasers = 0.05f;
    private const float Pause = 0.6f;
    private const float TimeBetweenEnds = 0.2f;
    private const float CloseTime = 0.334f;

    private readonly GridModel _gridModel = Controller.level.currGrid;
    private readonly int _row;
    private readonly int _col;
    private readonly bool _isColorProp;

    /// <summary>Matches that came with the swap: their special pieces are born where the colour goes.</summary>
    private readonly List<MatchInfo>? _bombsGen;
    private readonly ElementModel? _otherElem;

    /// <summary>Sits in the cell of the bomb until it is over, and locks the targets.</summary>
    private readonly ElementModel _effectElem;
    private readonly CellModel? _colorCell;

    /// <summary>In the order of their lasers.</summary>
    private readonly List<ElementModel> _targetElems = [];
    private readonly List<Laser> _lasers = [];
    private readonly List<CellModel> _lockCells = [];

    private ElementColor _targetColor;
    private Phase _phase;
    private float _timeCount;
    private int _targetIndex;
    private int _flyCount;
    private bool _isElimOneByOne;
    private float _elimTimeCount;

    public ElimColorCmd(int row, int col, ElementColor color, bool isColorProp, List<MatchInfo>? bombsGen)
    {
        (_row, _col, _isColorProp, _bombsGen) = (row, col, isColorProp, bombsGen);
        _effectElem = ElementModel.CreateBomb(BombType.Color, ElementColor.None);
        _effectElem.SetPosition(row, col);
        _colorCell = _gridModel.GetCellAt(row, col);
        _colorCell?.AddOneDropLocker();
        _targetColor = color != ElementColor.None ? color : _colorCell?.showedColor ?? ElementColor.None;
        ShowBomb(_colorCell?.element);
        if (_targetColor != ElementColor.MagicMirror) AwaitBirths();
    }

    /// <summary>Something hit the bomb, which has left its cell already.</summary>
    public ElimColorCmd(ElementModel colorElem) : this(colorElem.row, colorElem.col, ElementColor.None, false, null)
    {
        ShowInPlaceOf(colorElem);
        _effectElem.elimLocker = _effectElem;
        if (_colorCell != null) _colorCell.element = _effectElem;
    }

    public ElimColorCmd(ElementModel colorElem, ElementModel otherElem) : this(colorElem.row, colorElem.col, otherElem.color, false, null)
    {
        ShowInPlaceOf(colorElem);
        (_otherElem, _otherView) = (otherElem, _gridView?.GetElement(otherElem));
    }

    private enum Phase
    {
        OpeningProp,
        Lasers,
        Pausing,
        Eliminating,
    }

    private bool IsOtherElemComplex =>
        _otherElem is { isBomb: true } other && (BombType)other.subType is BombType.Horizontal or BombType.Vertical or BombType.Square or BombType.Cross;

    /// <summary>Targets turn into what the bomb was swapped with.</summary>
    private bool ConvertsTargets => _otherElem is { isBomb: true } or { isFish: true };

    /// <summary>Magic mirrors go off as the match that came with the swap.</summary>
    private MatchInfo? MirrorMatch =>
        _targetColor == ElementColor.MagicMirror && _bombsGen is [{ complex: not null } match] ? match : null;

    /// <summary>A new round: every colour is free again.</summary>
    public static void Reset() => ColorBombChoice.Reset();

    public override void Start()
    {
        StackLasers(ColorBombChoice.Running++);
        if (_targetColor == ElementColor.None) _targetColor = ColorBombChoice.Take(Controller.level, Engine, IsOtherElemComplex);
        if (_otherElem != null && !IsOtherElemComplex) _targetElems.Add(_otherElem);
        Engine.GetColorBombTargets(_targetColor, _targetElems, IsOtherElemComplex);
        _phase = _isColorProp ? Phase.OpeningProp : Phase.Lasers;
        if (!_isColorProp) Combine();
        Sound?.RainbowBombBoomStep("Combine");
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        switch (_phase)
        {
            case Phase.OpeningProp:
                OpenProp();
                break;
            case Phase.Lasers:
                LandLasers(deltaTime);
                SendLasers();
                break;
            case Phase.Pausing:
                if (_timeCount >= Pause) StartEliminate();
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
        foreach (var cell in _lockCells) cell.RemoveOneDropLocker();
        _colorCell?.RemoveOneDropLocker();
        base.Done();
    }

    private void AwaitBirths()
    {
        foreach (var match in _bombsGen ?? [])
        {
            if (match.complex is { } special && match.complexFixedCell?.element is { } place) Engine.AddDelayBornElement(place, special);
        }
    }

    private void Enter(Phase phase) => (_phase, _timeCount) = (phase, 0);

    private void OpenProp()
    {
        if (_timeCount >= ExplosionOfProp) ExplodeOnce();
        if (_timeCount < OpeningOfProp) return;
        FadeIn();
        Enter(Phase.Lasers);
    }

    private void SendLasers()
    {
        while (_timeCount > TimeBetweenLasers && HasTargetsLeft())
        {
            SendNextLaser();
            _timeCount -= TimeBetweenLasers;
        }
        if (HasTargetsLeft() || _flyCount > 0) return;
        ColorBombChoice.GiveBack(_targetColor);
        Explode();
        Enter(Phase.Pausing);
    }

    /// <summary>Pieces of the colour that have fallen in meanwhile are targets too.</summary>
    private bool HasTargetsLeft()
    {
        SkipLostTargets();
        if (_targetIndex < _targetElems.Count) return true;
        Engine.GetColorBombTargets(_targetColor, _targetElems, IsOtherElemComplex);
        return _targetIndex < _targetElems.Count;
    }

    private void SkipLostTargets()
    {
        while (_targetIndex < _targetElems.Count && _targetElems[_targetIndex] is { isDead: true } or { isElimLocked: true }) _targetIndex++;
    }

    private void SendNextLaser()
    {
        var target = _targetElems[_targetIndex];
        target.elimLocker = _effectElem;
        if (_gridModel.GetCellAt(target.position) is { } cell)
        {
            cell.AddOneDropLocker();
            _lockCells.Add(cell);
        }
        _lasers.Add(new(_targetIndex, SkelColorLaser.ReachTime(new(target.col - _col, target.row - _row))));
        _flyCount++;
        _targetIndex++;
        ShowLaser(target);
        Sound?.RainbowBombBoomStep("StartTrail");
        if (_otherElem is not { isBomb: true }) return;
        Engine.CollectElement(target);
        Engine.AddCollectJellyForLawnmoverCmd(target);
    }

    private void LandLasers(float deltaTime)
    {
        foreach (var laser in _lasers)
        {
            if (laser.TimeLeft <= 0) continue;
            laser.TimeLeft -= deltaTime;
            if (laser.TimeLeft > 0) continue;
            _flyCount--;
            if (ConvertsTargets && _targetElems[laser.Target].IsJellyOrMarkedJelly) Convert(laser.Target);
            ShowHeld(_targetElems[laser.Target]);
        }
    }

    private void Convert(int index)
    {
        var old = _targetElems[index];
        Controller.OnCollectElementForCarEvent(old, 0);
        var special = _otherElem!.isFish ? ElementModel.CreateFish(_targetColor, BombType.None) : CreateBombLikeOther();
        Engine.ReplaceElement(old, special, true, true);
        _targetElems[index] = special;
    }

    private ElementModel CreateBombLikeOther()
    {
        var type = (BombType)_otherElem!.subType;
        if (type is BombType.Horizontal or BombType.Vertical) type = RandomSource.Range(0, 2) == 0 ? BombType.Horizontal : BombType.Vertical;
        var bomb = ElementModel.CreateBomb(type, ElementColor.None);
        bomb.isMadeByRainbow = true;
        return bomb;
    }

    private void StartEliminate()
    {
        Enter(Phase.Eliminating);
        ClearEffects();
        Sound?.RainbowBombBoomStep("StartEliminate");
        EliminateSelf();
        foreach (var laser in _lasers) _targetElems[laser.Target].elimLocker = null;
        if (ConvertsTargets)
        {
            _isElimOneByOne = true;
            EliminateNext();
            return;
        }
        var mirrorMatch = MirrorMatch;
        foreach (var laser in _lasers)
        {
            if (_gridModel.GetCellAt(_targetElems[laser.Target].position) is { } cell && mirrorMatch?.matchCells.Contains(cell) != true)
                EliminateTarget(cell, _targetElems[laser.Target]);
        }
        if (mirrorMatch != null) Engine.EliminateMatches(_bombsGen!);
        Engine.StartSideEliminate();
        Engine.StartSideShake();
        _targetElems.Clear();
    }

    private void EliminateTarget(CellModel cell, ElementModel target)
    {
        Engine.TryAddSideShake(cell.pos, null, 0.1f, 0.2f);
        Engine.EliminateCell(cell, Source, false, _colorCell, null);
        Engine.SetCellRecvDelayTime(cell, CloseTime);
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
        _elimTimeCount += deltaTime;
        while (_isElimOneByOne && _elimTimeCount > TimeBetweenEnds && _targetElems.Count > 0)
        {
            EliminateNext();
            _elimTimeCount -= TimeBetweenEnds;
        }
        if (_timeCount >= CloseTime && _targetElems.Count == 0) Done();
    }

    /// <summary>The latest target that is still there goes off.</summary>
    private void EliminateNext()
    {
        while (_targetElems.Count > 0)
        {
            var target = _targetElems[^1];
            _targetElems.RemoveAt(_targetElems.Count - 1);
            if (target.isDead || target.isElimLocked || _gridModel.GetCellAt(target.position) is not { } cell) continue;
            Engine.EliminateCell(cell, Source, false, _colorCell, null);
            Engine.SetCellRecvDelayTime(cell, CloseTime);
            Engine.StartSideEliminate();
            return;
        }
    }

    /// <summary>The bomb goes, and with it the piece that it was swapped with. What a booster fell on goes like any target.</summary>
    private void EliminateSelf()
    {
        HideBomb();
        if (_otherElem != null)
        {
            Engine.StartSideEliminate();
            Engine.SetCellRecvDelayTime(_gridModel.GetCellAt(_otherElem.position), CloseTime);
            HandOnOther();
        }
        else if (_colorCell is { } cell)
        {
            _effectElem.elimLocker = null;
            _effectElem.hp = 0;
            if (cell.element == _effectElem) cell.element = null;
            else if (cell.element is { isElimLocked: false }) Engine.EliminateCell(cell, ElimSource.ColorBomb, !_isColorProp, cell, null);
        }
        Engine.SetCellRecvDelayTime(_colorCell, CloseTime);
    }

    private sealed class Laser(int target, float time)
    {
        /// <summary>A place in the list of targets, whose piece may be replaced.</summary>
        public int Target => target;
        public float TimeLeft { get; set; } = time;
    }
}
