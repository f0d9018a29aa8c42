/*
 * Shows a row of shovels and a host, and turns the player's choice into either a closed panel or a
 * quit level. Build lays out the figures and hands the same objects to the panel, which sets them
 * to the current energy when it starts to show. Both buttons and the escape key end in Answer,
 * which plays the outcome, waits, closes the panel and only then runs the quit callback. The level
 * is left through the QuitRequest given as the panel's data.
 */
using System.Runtime.CompilerServices;
using Velvet.Home;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>Asks whoever leaves a beach level whether the shovel is to stay in the sand.</summary>
[Plays("Beach/shovel", "still_0", "still_1", "still_2", "strike_1", "strike_2")]
[Plays("Beach/host", "strike_1", "strike_2")]
public sealed class SummerPromptQuitLevel : PopupPanel
{
    public const string CLOSE_EVENT = "SummerPromptQuitLevel_CLOSE_EVENT";

    /// <summary>Seconds for joy, and for a shovel that breaks.</summary>
    private const float StayTime = 0.5f, LeaveTime = 0.9f;

    /// <summary>
    /// The shovel at stake. It stays null when no awards are shown in the level, and Answer then
    /// animates the host alone.
    /// </summary>
    private MySkeletonGraphic? curShovel;
    /// <summary>
    /// Set by the first answer and not cleared again; Build makes a new panel object each time it
    /// runs.
    /// </summary>
    private bool isAnswered;

    public required List<MySkeletonGraphic> Shovels { get; init; }
    public required MySkeletonGraphic Host { get; init; }
    public required Caption Question { get; init; }

    /// <summary>All that is lost with the level besides the shovel.</summary>
    public required LevelStakes Stakes { get; init; }

    /// <summary>
    /// A module initializer runs without being called, so the panel is known to the manager before
    /// anything asks for it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<SummerPromptQuitLevel>(
            "Assets/Art/AbResources/Activity/BeachPartyEvent/BeachParty_ShovelReduce", PopupPanelType.BeachActivityPromptQuitLevel, Build);

    public void KeepPlaying() => Answer("strike_1", "strike_1", StayTime, leave: null);
    /// <summary>
    /// The request is read only when the delay is over. If the data is no QuitRequest, the panel
    /// closes and nothing is quit.
    /// </summary>
    public void OnClose() => Answer("strike_2", "strike_2", LeaveTime, () => (Info.data as QuitRequest)?.Quit(CLOSE_EVENT));

    /// <summary>
    /// Escape takes the answer that costs nothing.
    /// </summary>
    protected override void OnEscape() => KeepPlaying();

    protected override void OnFrame() => Stakes.Refresh();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        Stakes.Refresh();
        Host.AnimationState?.SetAnimation(0, "strike_2", loop: false);
        // Without a party, or with awards hidden, the shovels keep the still_0 they were built
        // with and the question keeps its plain text.
        if (BeachActivityController.Current is not { } party || !party.GetIsShowAwardsInLevel()) return;
        // Energy may equal the number of shovels, so it is capped at the last index: with five
        // shovels, an energy of 5 gives 4. The list must not be empty, as Math.Clamp throws when
        // the upper bound is below the lower.
        var atStake = Math.Clamp(party.GetCurEnergy(isPlayingLevel: false), 0, Shovels.Count - 1);
        // The list runs from left to right. With five shovels and atStake 3, shovels 0 to 2 get
        // still_1, shovel 3 gets still_2 and shovel 4 gets still_0.
        foreach (var (i, shovel) in Shovels.Index())
            shovel.AnimationState?.SetAnimation(0, i < atStake ? "still_1" : i > atStake ? "still_0" : "still_2", loop: true);
        curShovel = Shovels[atStake];
        if (party.HasFindsAtStake) Question.Key = "beach.quit-last";
    }

    /// <summary>One answer counts; it is seen before the panel goes.</summary>
    private void Answer([Names<MySkel.Animation>] string shovel, [Names<MySkel.Animation>] string host, float seconds, Action? leave)
    {
        // Two checks are needed: during the delay the panel is not hiding yet, so only isAnswered
        // stops a second tap, while IsHiding covers a panel that is closing for another reason.
        if (isAnswered || IsHiding()) return;
        isAnswered = true;
        curShovel?.AnimationState?.SetAnimation(0, shovel, loop: false);
        Host.AnimationState?.SetAnimation(0, host, loop: false);
        // A null leave means that the player stays; it chooses the sound here and the close type
        // below.
        Sounds.Play(leave is null ? "boing" : "thread_snap");
        CallLater(() =>
        {
            // Closing comes before leave, so the panel is already on its way out when the level is
            // quit.
            Close(leave is null ? PopupPanelCloseType.Close : PopupPanelCloseType.OK);
            leave?.Invoke();
        }, seconds);
    }

    private static SceneObject Build()
    {
        var (host, hostFigure) = BeachSkeletons.New("host", -232, -206, 0.92f);
        var picture = new Ui.Panel("Picture", "kit/tray-pale", At(0, 0, 800, 380))
        {
            new SceneObject("Window", new RectTransform().Fill(0, 10, 0, 10)) { new ClipArea(), host },
        };
        var shovels = new List<MySkeletonGraphic>();
        for (var i = 0; i < BeachActivityController.MAX_ENERGY_COUNT; i++)
        {
            // Steps of 140 put the shovels at 60, 200, 340 and so on. They are added to the
            // picture itself, outside the clipped window that holds the host.
            var (item, figure) = BeachSkeletons.New("shovel", 60 + i * 140, 10, 0.95f, "still_0");
            shovels.Add(figure);
            picture.Add(item);
        }
        var question = new Caption("Question", TextLook.Heading, At(0, 0, 780, 130)) { Key = "beach.quit" };
        var box = new SummerPromptQuitLevel { Shovels = shovels, Host = hostFigure, Question = question, Stakes = new() };
        return new PopupWindow("BeachParty_ShovelReduce", width: 900)
        {
            TitleKey = "beach.title",
            Inside =
            {
                box,
                picture,
                question,
                box.Stakes,
                new SceneObject("Answers", At(0, 0, 800, 150))
                {
                    new PushButton("Stay", ButtonLook.Large(Tint.Green) with { Text = TextLook.Title.On(Tint.Green) with { Size = 68 } }, At(-190, 0, 400, 146))
                    {
                        Key = "beach.stay",
                        Clicked = { box.KeepPlaying },
                    },
                    new PushButton("Leave", ButtonLook.Small(Tint.Red), At(216, 0, 350, 120)) { Key = "beach.leave", Clicked = { box.OnClose } },
                },
            },
        };
    }
}
