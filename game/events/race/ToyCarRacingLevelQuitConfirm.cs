/*
 * Asks the player to confirm leaving a race level and shows how many hearts are at stake. Build
 * lays out the window once for the popup manager, with the two labels that the prompt keeps. Each
 * time the window begins to show, OnShowEffectStart reads the current count and writes it into
 * both, so the layout itself holds no number.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>Asks before a level is given up that has hearts for the race.</summary>
public sealed class ToyCarRacingLevelQuitConfirm : QuitPrompt
{
    public const string CLOSE_EVENT = "ToyCarRacingLevelQuitConfirm_CLOSE_EVENT";

    public required Label _text { get; init; }
    public required Label Hearts { get; init; }

    protected override string CloseEvent => CLOSE_EVENT;

    /// <summary>
    /// The runtime calls this when the module loads, so the panel is known without any other code
    /// having to name this class.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<ToyCarRacingLevelQuitConfirm>(RacePage.Folder + "ToyCarRacing_GiveUp", PopupPanelType.ToyCarRacingLevelQuitConfirmUI, Build);

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // Read once, so that the sentence and the big number beside the picture agree.
        var hearts = ToyCarRacingActivityController.HeartsOfLevel;
        _text.Show(("race.quit", hearts));
        Hearts.Text = $"{hearts}";
    }

    private static SceneObject Build()
    {
        var words = new Caption("Words", TextLook.Heading with { Size = 50 }, At(0, 0, 800, 130));
        var hearts = new Caption("Count", new TextLook(true, 110, Color.Hex("E2346F")), At(110, 4, 200, 120));
        // Made before the window, because both buttons call its methods. It must hold the labels
        // of the very captions placed below, or the count would be written where nobody sees it.
        var box = new ToyCarRacingLevelQuitConfirm { _text = words.Label, Hearts = hearts.Label, Stakes = new() };
        return new PopupWindow("ToyCarRacing_GiveUp", width: 940)
        {
            TitleKey = "race.title",
            Inside =
            {
                box,
                new SceneObject("Picture", At(0, 0, 800, 300)) { new Icon("Heart", "board/jelly-red", At(-80, 10, 250, 250)), hearts },
                words,
                box.Stakes,
                new SceneObject("Answers", At(0, 0, 840, 150))
                {
                    new PushButton("Stay", ButtonLook.Large(Tint.Green) with { Text = TextLook.Title.On(Tint.Green) with { Size = 62 } }, At(-176, 0, 470, 146))
                    {
                        Key = "grid.keepPlaying",
                        Clicked = { box.KeepPlaying },
                    },
                    new PushButton("Leave", ButtonLook.Small(Tint.Red), At(246, 0, 330, 120)) { Key = "grid.leave", Clicked = { box.OnClose } },
                },
            },
        };
    }
}
