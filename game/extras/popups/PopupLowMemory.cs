/*
 * Tells the player that memory is low and stays until its button is pressed. Arrive locks the
 * popup by clearing canClose, and BtnOk lifts that lock, closes it and, if the remote
 * configuration says so, quits the game.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Adverts;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.Extras;

/// <summary>The device cannot go on with the game. Only its button ends it.</summary>
public sealed class PopupLowMemory : CardPopup
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupLowMemory, Build);

    public void BtnOk()
    {
        // Must come before CloseInternal, because Arrive has set canClose to false.
        canClose = cancelable = true;
        CloseInternal();
        // Without this setting the popup just closes and the game goes on.
        if (AdvertisementRemoteConfigHandler.forceQuitOnLowMemory) GameManager_N.QuitGame();
    }

    /// <summary>A touch beside it is no answer.</summary>
    protected override void Arrive()
    {
        base.Arrive();
        // Set after the base has run, so that nothing it does to the flag can undo this.
        canClose = false;
    }

    private static SceneObject Build()
    {
        var popup = new PopupLowMemory { Card = new() };
        return new PopupWindow("PopupLowMemory", width: 880)
        {
            Above = { new Friend("Heart", "brick1_0", At(0, 130, 200, 200)) },
            TitleKey = "memory.title",
            Inside =
            {
                popup,
                popup.Card,
                new Caption("Words", TextLook.Heading, new()) { Key = "memory.text" },
                new SceneObject("Bottom", new RectTransform())
                {
                    new Row(),
                    new PushButton("OK", ButtonLook.Small(Tint.Green), At(0, 0, 360, 112)) { Key = "button.ok", Clicked = { popup.BtnOk } },
                },
            },
        };
    }
}
