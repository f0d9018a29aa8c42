using System;
using System.Linq;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Services;

/// <summary>Shows house adverts, questions and reminders where outside services would show their own.</summary>
public sealed class StandInStage : IStandInStage
{
    private const int Order = 32000;

    public void ShowAdvert(string title, float seconds, Action clicked, Action<bool> closed)
    {
        var screen = new AdvertScreen { SecondsLeft = seconds, Closed = closed };
        NewCanvas("Advert", CoverAll(title, screen, clicked));
    }

    public IDisposable ShowBanner(string title, Rect place, Action clicked)
    {
        var banner = new SceneObject(title, new RectTransform { AnchorMin = Vector2.Zero, AnchorMax = Vector2.Zero, Pivot = Vector2.Zero, AnchoredPosition = place.Position, SizeDelta = place.Size })
        {
            new Image { Sprite = Resources.Picture("kit/row") },
            new Button { Clicked = { clicked } },
            new Icon("Dress", "icons/dress", new() { AnchorMin = new(0.02f, 0.1f), AnchorMax = new(0.14f, 0.9f), SizeDelta = Vector2.Zero }),
            new Caption("Text", TextLook.Words, new() { AnchorMin = new(0.15f, 0.05f), AnchorMax = new(0.98f, 0.95f), SizeDelta = Vector2.Zero }) { Key = "standin.banner" },
        };
        return new Shown(NewCanvas("Banner", banner));
    }

    public void AskForConsent(Action<bool> answered) => Ask("standin.consent.title", "standin.consent",
    [
        new("No", "button.no", Tint.Grey, () => answered(false)),
        new("Yes", "button.yes", Tint.Green, () => answered(true)),
    ]);

    public void AskForPurchase(StoreProduct product, Action<PurchaseFailure?> answered) => Ask("standin.purchase.title", ("standin.purchase", product.Id, product.LocalizedPrice),
    [
        new("No", "button.cancel", Tint.Grey, () => answered(PurchaseFailure.UserCancelled)),
        new("Yes", "standin.purchase.yes", Tint.Green, () => answered(null)),
        new("Fail", "standin.purchase.fail", Tint.Red, () => answered(PurchaseFailure.PaymentDeclined)),
    ]);

    /// <summary>The cross gives the first answer.</summary>
    private static void Ask(TextKey title, TextKey question, Answer[] answers)
    {
        const int Across = 2;
        const float LineHeight = 140;
        var jump = new Jump { Sound = "popup_open" };
        var canvas = NewCanvas("Question", new Veil());
        void Choose(Answer answer) => jump.Leave(() =>
        {
            World.Destroy(canvas);
            answer.Chosen();
        });
        var lines = (answers.Length + Across - 1) / Across;
        var window = new PopupWindow("Window", At(0, 0, 900, 500 + lines * LineHeight))
        {
            TitleKey = title,
            CloseButton = { Clicked = { () => Choose(answers[0]) } },
            Inside = { jump, new Caption("Text", TextLook.Heading, Pinned(Alignment.UpperCenter, 0, -130, 760, 240)) { Key = question } },
        };
        foreach (var (i, answer) in answers.Index())
        {
            var isAlone = i == answers.Length - 1 && i % Across == 0;
            var place = Pinned(Alignment.LowerCenter, isAlone ? 0 : (i % Across * 2 - 1) * 200, 70 + (lines - 1 - i / Across) * LineHeight, 340, 112);
            window.Add(new PushButton(answer.Name, ButtonLook.Small(answer.Tint), place) { Key = answer.Text, Clicked = { () => Choose(answer) } });
        }
        canvas.Add(window);
    }

    public void Tell(string message)
    {
        const float Seconds = 4;
        World.Destroy(NewCanvas("Reminder", new Toast("Reminder", 780) { Text = message, Inside = { new Jump { Stay = Seconds, Sound = "toast" } } }), Seconds + 1);
    }

    private static SceneObject CoverAll(string title, AdvertScreen screen, Action clicked)
    {
        var close = new PushButton("Close", ButtonLook.Close, Pinned(Alignment.UpperRight, -40, -40, 110, 110)) { Clicked = { screen.Close } };
        var countdown = new Caption("Countdown", TextLook.Number, Pinned(Alignment.UpperLeft, 40, -40, 110, 110));
        screen.Countdown = countdown.Label;
        return new SceneObject(title, new RectTransform().Fill())
        {
            new Blocker { Color = Palette.Plum },
            screen,
            new SceneObject("Picture", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("backgrounds/room") }, new Button { Clicked = { clicked } } },
            new Panel("Card", "kit/card", At(0, 120, 820, 760))
            {
                new Icon("Dress", "icons/dress", At(0, 130, 320, 320)),
                new Caption("Title", TextLook.Title with { Color = Palette.Plum, Lip = 0 }, At(0, -130, 740, 110)) { Key = "app.name" },
                new Caption("Text", TextLook.Words, At(0, -240, 700, 100)) { Key = "standin.advert" },
            },
            countdown,
            close,
        };
    }

    /// <summary>Lies over everything, popups and loading screens too, and stays when the scene changes.</summary>
    private static SceneObject NewCanvas(string name, SceneObject content)
    {
        var canvas = new SceneObject(name, new RectTransform())
        {
            new Canvas { Place = CanvasPlace.OverAll, SortingOrder = Order },
            new CanvasTouches(),
            content,
        };
        Scenes.Keep(canvas);
        return canvas;
    }

    private readonly record struct Answer(string Name, TextKey Text, Tint Tint, Action Chosen);

    private sealed class Shown(SceneObject canvas) : IDisposable
    {
        public void Dispose() => World.Destroy(canvas);
    }
}
