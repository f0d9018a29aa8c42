using MySkel;

namespace Velvet.GridCore;

/// <summary>A piece as it is seen: what its kind's <see cref="PieceLook"/> says of it, and how it moves, bears hits and is collected.</summary>
public partial class Element : ItemView
{
    /// <summary>Marks the end of a hit that is still being shown.</summary>
    public const int OnHpChangeTag = 1024;

    /// <summary>Marks the return of a popcorn bucket to its rest.</summary>
    public const int ActionStillLater = 1023;

    public const string FlyUp = "Balloon_fly_up";

    private AlarmClockNumber? clockNumber;
    private ElementUmbrellaView? umbrellaView;

    public ElementModel? element => model as ElementModel;

    internal PieceLook Look => PieceLooks.Of(element!.type);
    internal CellModel? Cell => CellOf(element!);

    /// <summary>The number on an alarm clock.</summary>
    protected AlarmClockNumber? ClockNumber => clockNumber ??= GetBelow<AlarmClockNumber>(inactiveToo: true);

    internal static CellModel? CellOf(ElementModel piece) => LevelController.current?.level?.currGrid?.GetCellAt(piece.row, piece.col);

    public override void UpdateHolder(Grid grid)
    {
        Transform.SetParent(grid.GetHolder(element!.type is ElementType.Lock ? GridHolderType.Locks : GridHolderType.Elements), keepWorld: false);
        AdjustZOrder(grid);
    }

    public override void UpdateAnimSkin([Names<Animation>] string? animName, bool loop, float startTime)
    {
        SetAnimSkin(Look.Skin(this), animName, loop, startTime);
        if (element!.type is ElementType.Clock) ClockNumber?.InitNumber(element.subType);
        umbrellaView?.UpdateView(element.umbrellaColorsGot, element.umbrellaColorsNum);
    }

    public override void UpdateView()
    {
        base.UpdateView();
        ShowStillAnim();
    }

    /// <summary>Rests.</summary>
    public virtual void ShowStillAnim() => Play(Look.Still(this));

    /// <summary>A touch on the piece has ended without a swap.</summary>
    public virtual void ShowClickAnim() => Play(Look.Click(this));

    protected override void InitView()
    {
        _zOffset = Look.Depth;
        onHpChangeLater = isJumping = isElementShaking = false;
        base.InitView();
        if (element!.isUmbrella && anim is { } umbrella) umbrellaView = new(umbrella, element.subType);
    }

    protected override void PostInitView() => umbrellaView?.Reset(init: true);

    protected override void OnAnimCompleteDelegate(TrackEntry entry)
    {
        var (look, name) = (Look, entry.Animation.Name);
        if (look.RestsAfterDrop && name.Contains("dropped", StringComparison.Ordinal)
            || look.RestsAfterClick && name.EndsWith("click", StringComparison.Ordinal)) ShowStillAnim();
    }

    /// <summary>Plays once, in the pose that the animation begins with.</summary>
    protected void PlayOnce([Names<Animation>] string name) => ShowAnim(name, loop: false);

    protected void PlayLoop([Names<Animation>] string name) => ShowAnim(name, loop: true);

    private void Play(PieceMotion? motion)
    {
        if (motion is { } shown) ShowAnim(shown.Name, shown.Loops, shown.Start, shown.FromSetup);
    }
}
