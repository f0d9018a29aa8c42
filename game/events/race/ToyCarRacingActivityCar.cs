using MySkel;
using Velvet.Actions;
using Velvet.Skeletons;

namespace Velvet.Activities;

/// <summary>One car on the track of the race: it drives to its place while the road runs below it, and its bubble tells its hearts.</summary>
[Plays("Events/car-bubble", "strike", "still")]
[Plays("Events/car-exhaust", "in", "still")]
public sealed class ToyCarRacingActivityCar : Component
{
    /// <summary>Units a second.</summary>
    private const float StartSpeed = 430, NormalSpeed = 60, FastSpeed = 160, RoadSpeed = 300;

    /// <summary>Whoever has new hearts shoots so far past the place.</summary>
    private const float Beyond = 150;

    /// <summary>The bubble pops up so long before the car arrives.</summary>
    private const float StrikeLead = 0.1f;

    /// <summary>Both pieces of the road are so long.</summary>
    private const float PieceLength = 1440;

    /// <summary>Farther right a bubble has room only behind its car.</summary>
    private const float LastPlaceOfBubble = 520;
    private const float BubbleBefore = 178, BubbleBehind = -255;

    private float begin, goal;
    private bool isRaceStarted;
    private Transform? line;

    /// <summary>From 1 to 5.</summary>
    public required int id { get; init; }
    public required MySkeletonGraphic car { get; init; }
    public required MySkeletonGraphic bubble { get; init; }
    public required MySkeletonGraphic gas { get; init; }
    public required Label scoreLabel { get; init; }

    /// <summary>What moves with the bubble: its words.</summary>
    public required SceneObject Bubble { get; init; }

    /// <summary>Gold on each piece of the player's road.</summary>
    public required SceneObject[] selectedTrack { get; init; }
    public required Transform trackLine { get; init; }
    public required Transform trackLine_1 { get; init; }
    public required Transform startLine { get; init; }
    public required Transform selectedStartLine { get; init; }

    /// <summary>It has shown what is new.</summary>
    public bool HasArrived { get; private set; }

    /// <summary>The car, as it drives to its place.</summary>
    public Transform Place => car.Transform;

    public int Score { get; private set; }

    private static ToyCarRacingActivityUserModel? Race => ToyCarRacingActivityController.Current?.Progress;

    /// <summary>Stands where it was last seen.</summary>
    public void Show(int score, float targetPos)
    {
        if (Race is not { } race) return;
        var isMine = race.carId == id;
        (Score, goal, HasArrived) = (score, targetPos, false);
        gas.Owner.Active = false;
        foreach (var gold in selectedTrack) gold.Active = isMine;
        line = isMine ? selectedStartLine : startLine;
        startLine.Owner.Active = !race.isMainUIRaceStarted && !isMine;
        selectedStartLine.Owner.Active = !race.isMainUIRaceStarted && isMine;
        scoreLabel.Text = $"{score}";
        if (!race.isMainUIRaceStarted) race.carPoses[id - 1] = 0;
        Do(car, race.isMainUIRaceStarted ? "go" : "still");
        Do(bubble, "still");
        Bubble.Active = isRaceStarted = race.isMainUIRaceStarted;
        begin = race.carPoses[id - 1];
        Place.LocalPosition = new(begin, Place.LocalPosition.Y, 0);
        PlaceBubble(begin);
        race.carPoses[id - 1] = targetPos;
    }

    public void StartRace()
    {
        if (Race is not { } race) return;
        isRaceStarted = true;
        Do(car, "go");
        var isMine = race.carId == id;
        if (isMine && race.lastMainUIShowScore < Score) Dash(isFirst: !race.isMainUIRaceStarted);
        else if (!race.isMainUIRaceStarted) DriveFromStart(strikes: isMine, arrived: null);
        else if (isMine || begin == goal) HasArrived = true;
        else this.RunActions(MoveTo(begin, goal, NormalSpeed), new JxCallFunc(Arrive));
    }

    protected override void OnFrame()
    {
        if (!isRaceStarted) return;
        var way = new Vector3(-RoadSpeed * Clock.Delta, 0, 0);
        if (line is { Owner.Active: true, LocalPosition.X: > 0 }) line.LocalPosition += way;
        trackLine.LocalPosition += way;
        trackLine_1.LocalPosition += way;
        if (trackLine.LocalPosition.X <= -PieceLength) trackLine.LocalPosition = trackLine_1.LocalPosition + new Vector3(PieceLength, 0, 0);
        else if (trackLine_1.LocalPosition.X <= -PieceLength) trackLine_1.LocalPosition = trackLine.LocalPosition + new Vector3(PieceLength, 0, 0);
    }

    /// <summary>New hearts: away in a cloud of them.</summary>
    private void Dash(bool isFirst)
    {
        gas.Owner.Active = true;
        if (gas.AnimationState is { } state)
        {
            state.Data.DefaultMix = 0;
            state.SetAnimation(0, "in", loop: false);
            state.AddAnimation(0, "still", loop: true, 0);
        }
        if (isFirst)
        {
            DriveFromStart(strikes: true, () => gas.Owner.Active = false);
            return;
        }
        Sounds.Play("car_horn");
        PlaceBubble(goal + Beyond);
        this.RunActions(
            MoveTo(begin, goal + Beyond, FastSpeed),
            new JxCallFunc(Arrive),
            MoveTo(goal + Beyond, goal, NormalSpeed),
            new JxCallFunc(() => gas.Owner.Active = false));
    }

    private void DriveFromStart(bool strikes, Action? arrived)
    {
        var drive = MoveTo(begin, goal, StartSpeed);
        PlaceBubble(goal);
        if (drive.Duration <= StrikeLead)
        {
            this.RunActions(drive, new JxCallFunc(() =>
            {
                ShowBubble(strikes);
                End();
            }));
            return;
        }
        this.RunAction(new JxSpawn(
            new JxSequence(drive, new JxCallFunc(End)),
            new JxSequence(new JxDelayTime(drive.Duration - StrikeLead), new JxCallFunc(() => ShowBubble(strikes: true)))));

        void End()
        {
            arrived?.Invoke();
            Arrive();
        }
    }

    private void Arrive()
    {
        HasArrived = true;
        PlaceBubble(goal);
    }

    private void ShowBubble(bool strikes)
    {
        Bubble.Active = true;
        if (!strikes) return;
        bubble.AnimationState?.SetAnimation(0, "strike", loop: false);
        bubble.AnimationState?.AddAnimation(0, "still", loop: true, 0);
        // Its turn in this step may be over: the next picture would still show it whole.
        bubble.Update(0);
        scoreLabel.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(scoreLabel.Transform, 1, 0.35f).Ease(Ease.OutBack);
    }

    /// <summary>In front of the car, or mirrored behind it.</summary>
    private void PlaceBubble(float place)
    {
        var isBehind = place > LastPlaceOfBubble;
        Bubble.Transform.LocalPosition = Bubble.Transform.LocalPosition.WithX(isBehind ? BubbleBehind : BubbleBefore);
        bubble.Transform.LocalScale = new(isBehind ? -1 : 1, 1, 1);
    }

    private JxTargetedAction MoveTo(float from, float to, float speed) =>
        new(Place.Owner, new JxMoveTo(MathF.Abs(to - from) / speed, new(to, Place.LocalPosition.Y, 0)));

    private static void Do(MySkeletonGraphic figure, [Names<Animation>] string animation) => figure.AnimationState?.SetAnimation(0, animation, loop: true);
}
