/*
 * Ties the level to its four helpers: the constructor builds them around this controller, and the
 * members below pass calls straight on, so callers need to know only the level.
 */
namespace Velvet.GridCore;

/// <summary>Helpers of the level that are classes of their own, and what others ask of them through the level.</summary>
public sealed partial class LevelController
{
    private readonly FoundThings found;
    private readonly HeadStart headStart;
    private readonly Hints hints;

    /// <summary>
    /// The helpers receive the controller while it is still being built. hotAirBalloon is set by an
    /// initializer after this, so their constructors would still find it null.
    /// </summary>
    public LevelController() => (Balloon, found, headStart, hints) = (new(this), new(this), new(this), new(this));

    public PassingBalloon? hotAirBalloon { get; init; }
    public BalloonGifts Balloon { get; }
    public void OnClickRabbit() => Balloon.OnClickRabbit();

    public void CleanCollection() => found.CleanCollection();
    public void PlayCollectionAnim(CollectionModel collection) => found.PlayCollectionAnim(collection);

    /// <summary>
    /// True ends GoOn's turn: neither buffered elements nor hints follow in that round.
    /// </summary>
    public bool UseStartProps() => headStart.UseStartProps();
    public CellModel[]? GetCellsPropReplace() => headStart.GetCellsPropReplace();
    public int RemainLsActivityAward(AutoStartPropType type) => headStart.RemainLsActivityAward(type);
    public void GiveAddFiveAwards(IEnumerable<SystemAwardItem> boosters) => headStart.GiveAddFiveAwards(boosters);
    public void AddElementToBuffer(ElementModel element) => headStart.AddElementToBuffer(element);
    /// <summary>
    /// GoOn starts the hints only when this is false.
    /// </summary>
    public bool AddElementFromBufferToBoard() => headStart.AddElementFromBufferToBoard();

    public SwapablePair? swapHintPair => hints.swapHintPair;
    public void StartGuideActions() => hints.StartGuideActions();
    public void StopGuideActions() => hints.StopGuideActions();
    public void StopSwapHint() => hints.StopSwapHint();
}
