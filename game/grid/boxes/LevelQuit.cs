using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>Asks whether the player means to leave a level that has been begun.</summary>
public sealed class LevelQuit : PopupPanel
{
    /// <summary>They are glad for a moment before it goes on.</summary>
    private const float Smile = 0.35f;

    /// <summary>How far what would be lost stands from the middle, when there are two such things.</summary>
    private const float LossX = 192;

    /// <summary>Quick fingers are heard, but once.</summary>
    private bool isAnswered;

    public required Onlookers Friends { get; init; }
    public required SceneObject Heart { get; init; }
    public required SceneObject Goblet { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<LevelQuit>("Popup/QuitConfirm", PopupPanelType.QuitConfirm, Build);

    public void OnContinueClick()
    {
        if (isAnswered) return;
        isAnswered = true;
        Friends.Mood = "happy";
        CallLater(() => Close(), Smile);
    }

    public void OnQuitClick()
    {
        if (isAnswered) return;
        isAnswered = true;
        Close(PopupPanelCloseType.OK);
        LevelController.current?.ComfirmQuitGame();
    }

    protected override void OnEscape() => OnContinueClick();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        Heart.Active = LevelResults.WouldCostLife;
        ((RectTransform)Goblet.Transform).AnchoredPosition = new(Heart.Active ? LossX : 0, 0);
        Friends.Mood = "sad";
        Friends.Greet();
    }

    private static SceneObject Build()
    {
        var heart = new Icon("Heart", "icons/heart", At(0, 0, 172, 172)) { new Icon("Crack", "grid/crack", new RectTransform().Fill()) };
        var box = new LevelQuit
        {
            Friends = new(),
            Heart = NewLoss(heart, "grid.loseHeart", -LossX),
            Goblet = NewLoss(new("Goblet", "grid/goblet-2", At(0, 0, 180, 186)), "grid.loseGoblet", LossX),
        };
        return new PopupWindow("QuitConfirm", At(0, -190, 960, 780))
        {
            Above = { box.Friends },
            TitleKey = "grid.leaving",
            CloseButton = { Clicked = { box.OnContinueClick } },
            Inside =
            {
                box,
                new Caption("Question", TextLook.Heading with { Size = 50 }, Pinned(Alignment.UpperCenter, 0, -116, 860, 64)) { Key = "grid.wouldLose" },
                new Panel("Losses", "kit/tray-pale", Pinned(Alignment.UpperCenter, 0, -196, 780, 264))
                {
                    box.Heart,
                    box.Goblet,
                },
                new PushButton("Keep playing", ButtonLook.Large(Tint.Green), Pinned(Alignment.UpperCenter, 0, -502, 760, 190))
                {
                    Key = "grid.keepPlaying",
                    Clicked = { box.OnContinueClick },
                },
                new PushButton("Leave", ButtonLook.Small(Tint.Pink), Pinned(Alignment.LowerCenter, 0, -78, 380, 126))
                {
                    Key = "grid.leave",
                    Clicked = { box.OnQuitClick },
                },
            },
        };
    }

    private static SceneObject NewLoss(Icon picture, [NamesText] string words, float x)
    {
        picture.Rect.AnchoredPosition = new(0, 34);
        return new("Loss", At(x, 0, 370, 264))
        {
            picture,
            new Caption("Words", TextLook.Number with { Size = 64, Color = Palette.Berry }, Pinned(Alignment.LowerCenter, 0, 14, 360, 70)) { Key = words },
        };
    }
}
