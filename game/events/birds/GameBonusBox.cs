/*
 * Shows four sample birds and asks the player to go to the extra levels. BonusDataManager marks
 * the player as invited before showing it. Accepting closes the panel and enters the bonus once it
 * is hidden; closing it otherwise leaves the invitation open, so the map button brings it up
 * again.
 */
using System.Runtime.CompilerServices;
using Velvet.HomeMap;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>Invites to the extra levels that bring birds.</summary>
public sealed class GameBonusBox : PopupPanel
{
    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<GameBonusBox>("Popup/GameBonusBox", PopupPanelType.GameBonusBox, Build);

    public void ConfirmEnter()
    {
        // A second tap while hiding would subscribe the handler twice and enter the bonus twice.
        if (IsHiding()) return;
        // Subscribed before Close, so the end of hiding cannot be missed.
        OnHideDone += BonusDataManager.Instance.CutsceneEnterBonus;
        Close(PopupPanelCloseType.OK);
    }

    public void OnClose()
    {
        if (!IsHiding()) Close();
    }

    protected override void OnEscape() => OnClose();

    private static SceneObject Build()
    {
        var box = new GameBonusBox();
        var birds = new SceneObject("Birds", At(0, 0, 820, 290));
        // Centred around index 1.5, the four birds stand at x -294, -98, 98 and 294, with every
        // second one shifted by 24.
        foreach (var (i, bird) in new[] { BirdType.BlueSparrow, BirdType.Peacock, BirdType.YellowSparrow, BirdType.Flamingo }.Index())
            birds.Add(new Icon($"{bird}", BirdShow.PictureOf(bird), At((i - 1.5f) * 196, i % 2 * 24, 210, 240)));
        return new PopupWindow("GameBonusBox", width: 940)
        {
            TitleKey = "birds.title",
            CloseButton = { Clicked = { box.OnClose } },
            Inside =
            {
                box,
                birds,
                new Caption("Words", TextLook.Heading, At(0, 0, 780, 180)) { Key = "birds.invite" },
                new SceneObject("Bottom", new RectTransform())
                {
                    new Row(),
                    new PushButton("Go", ButtonLook.Large(Tint.Green), At(0, 0, 620, 170)) { Key = "birds.go", Clicked = { box.ConfirmEnter } },
                },
            },
        };
    }
}
