using Popup;
using Velvet.Adverts;
using static VelvetEngine.RectTransform;

namespace Velvet.Services;

/// <summary>Shows house adverts, questions and reminders where outside services would show their own.</summary>
public sealed class StandInStage : IStandInStage
{
    private const int Order = 32000;
    private const float RewardedSeconds = 8, Seconds = 5;
    private const double Rating = 4.5;
    private const int Corner = 40;

    private static readonly TextLook SmallPrint = TextLook.Words with { Size = 30 };

    /// <summary>Which advert covers the screen next. Starts begin with different ones, as players see few at a time and would only know the first.</summary>
    private int covers = WallClock.Now.Minute;

    private int banners, natives;

    /// <summary>Those who make the game can have a payment declined, to see what happens then.</summary>
    public bool LetsPurchasesFail { get; init; }

    /// <summary>Who leaves a rewarded one early goes without the reward; the others cannot be left before their end.</summary>
    public void ShowAdvert(AdvertFormat format, Action clicked, Action<bool> closed)
    {
        HastyTouches.HoldBack();
        var isRewarded = format == AdvertFormat.Rewarded;
        var screen = new AdvertScreen { SecondsLeft = isRewarded ? RewardedSeconds : Seconds, CanBeLeft = isRewarded, Closed = closed };
        if (isRewarded) screen.Watched = AdvertisementManager.NoteWatched;
        var shown = CoverAll(Ware.Next(ref covers), screen, clicked);
        NewCanvas("Advert", shown);
        shown.FadeIn();
    }

    public IDisposable ShowBanner(string title, Rect place, Action clicked)
    {
        var (ware, isWide) = (Ware.Next(ref banners), place.Width > 2 * place.Height);
        var align = isWide ? Alignment.MiddleLeft : Alignment.Center;
        // At the edges of the screen no round corner shows.
        var beyond = place.Width < Screen.Width ? 0 : Corner;
        var sliding = new SlidingAdvert();
        var banner = new SceneObject(
            title,
            new RectTransform
            {
                AnchorMin = Vector2.Zero,
                AnchorMax = Vector2.Zero,
                Pivot = Vector2.Zero,
                AnchoredPosition = place.Position,
                SizeDelta = place.Size,
            })
        {
            sliding,
            new Hitbox(),
            new Button { Clicked = { clicked } },
            new TouchFeel(),
            new Panel("Card", "kit/row", new RectTransform().Fill(-beyond, 9, -beyond)),
            new Icon("Thing", ware.Picture, isWide ? Share(0.02f, 0.06f, 0.16f, 0.94f) : Share(0.2f, 0.36f, 0.8f, 0.96f)),
            new Caption("Name", TextLook.Heading, isWide ? Share(0.2f, 0.46f, 0.74f, 0.94f) : Share(0.05f, 0.2f, 0.95f, 0.36f), ware.Name, align),
            new Caption("Line", TextLook.Words, isWide ? Share(0.2f, 0.08f, 0.97f, 0.48f) : Share(0.05f, 0.05f, 0.95f, 0.2f), align: align) { Key = ware.Line },
            new Caption("Mark", SmallPrint, isWide ? Share(0.72f, 0.56f, 0.97f, 0.92f) : Share(0.04f, 0.88f, 0.5f, 0.97f)) { Key = "advert.mark" },
        };
        NewCanvas("Banner", banner);
        return sliding;
    }

    public NativeContent NewNativeAdvert()
    {
        var ware = Ware.Next(ref natives);
        // Every second one has a rating in place of words.
        var isRated = natives % 2 == 0;
        return new()
        {
            Icon = Resources.Picture(ware.Picture),
            Images = [Resources.Picture(ware.Place)],
            Headline = ware.Name,
            Body = isRated ? "" : Texts.Of(ware.Line.Name),
            Stars = isRated ? Rating : 0,
            CallToAction = Texts.Of("advert.look"),
        };
    }

    /// <summary>The question comes up from below: the title of the game stays whole, and whoever waits in front of it looks over the card.</summary>
    public void AskForConsent(Action<bool> answered)
    {
        Answer[] answers = [new("No", "button.no", Tint.Cream, () => answered(false)), new("Yes", "button.yes", Tint.Green, () => answered(true))];
        var window = Ask("standin.consent.title", "standin.consent", answers, new Veil { Darkness = 0.35f }, new() { From = 1, InTime = 0.05f });
        window.Rect.AnchoredPosition = new(0, -1300);
        Tween.MoveAnchoredY(window.Rect, -545, 0.45f).Ease(Ease.OutBack);
    }

    public void AskForPurchase(StoreProduct product, Action<PurchaseFailure?> answered)
    {
        Answer[] answers =
        [
            new("No", "button.cancel", Tint.Cream, () => answered(PurchaseFailure.UserCancelled)),
            new("Yes", "standin.purchase.yes", Tint.Green, () => answered(null)) { ComesLast = true },
        ];
        if (LetsPurchasesFail) answers = [.. answers, new("Fail", "standin.purchase.fail", Tint.Red, () => answered(PurchaseFailure.PaymentDeclined))];
        Ask("standin.purchase.title", ("standin.purchase", product.LocalizedPrice), answers, new(), new());
        // It may lie where the price was, and somebody may still tap on there.
        HastyTouches.Surprise();
    }

    /// <summary>The cross gives the first answer, and so does a touch beside the window, once the player has seen it.</summary>
    private static PopupWindow Ask(TextKey title, TextKey question, Answer[] answers, Veil veil, Jump jump)
    {
        const int Across = 2;
        HastyTouches.HoldBack();
        jump.Sound = "popup_open";
        var canvas = NewCanvas("Question", veil);
        var isAnswered = false;
        void Choose(Answer answer)
        {
            if (isAnswered) return;
            isAnswered = true;
            HastyTouches.HoldBack();
            veil.Leave(() => World.Destroy(canvas));
            jump.Leave(answer.Chosen);
        }
        void Dismiss() => Choose(answers[0]);
        veil.Add(new BlockingImage
        {
            PointerDownAction = () =>
            {
                if (!HastyTouches.IsSurprise) Dismiss();
            },
        });
        canvas.Add(new ServiceQuestion { Dismiss = Dismiss });
        var window = new PopupWindow("Window", width: 900)
        {
            TitleKey = title,
            CloseButton = { Clicked = { Dismiss } },
            Inside = { jump, new Caption("Text", TextLook.Heading, new()) { Key = question } },
        };
        var lines = new List<SceneObject>();
        foreach (var line in answers.Chunk(Across))
        {
            var buttons = new SceneObject("Answers", new RectTransform()) { new Row { Spacing = 60 } };
            foreach (var answer in line)
                buttons.Add(new PushButton(answer.Name, ButtonLook.Small(answer.Tint), At(0, 0, 340, 112))
                {
                    Key = answer.Text,
                    ComesLast = answer.ComesLast,
                    Clicked = { () => Choose(answer) },
                });
            lines.Add(buttons);
        }
        if (answers.Any(static answer => answer.ComesLast)) window.AddLast([.. lines]);
        else foreach (var line in lines) window.Add(line);
        canvas.Add(window);
        return window;
    }

    public void Tell(string message)
    {
        const float Stay = 4;
        World.Destroy(NewCanvas("Reminder", new Toast("Reminder", 780) { Text = message, Inside = { new Jump { Stay = Stay, Sound = "toast" } } }), Stay + 1);
    }

    private static SceneObject CoverAll(Ware ware, AdvertScreen screen, Action clicked)
    {
        var close = new PushButton("Close", ButtonLook.Close, Pinned(Alignment.UpperRight, -40, -40, 110, 110)) { Clicked = { screen.Close } };
        var countdown = new Caption("Countdown", TextLook.WhiteNumber with { Size = 84 }, Pinned(Alignment.UpperLeft, 40, -40, 110, 110));
        (screen.Countdown, screen.Exit) = (countdown.Label, close.Item);
        return new SceneObject("Screen", new RectTransform().Fill())
        {
            new Blocker { Color = Palette.Plum, Clicked = { clicked } },
            screen,
            new SceneObject("Place", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture(ware.Place) } },
            new SceneObject("Rays", At(0, 60, 1700, 1700))
            {
                new Image { Sprite = Resources.Picture("effects/rays"), Color = Color.Hex("FFF2B899"), TakesTouches = false },
                new Turning(),
            },
            new Icon("Thing", ware.Picture, At(0, 40, 760, 760)) { new Swaying() },
            new Sticker("Name", Color.White, 120, At(0, 600, 1040, 180), ware.Name),
            new Panel("Card", "kit/card", At(0, -560, 900, 220))
            {
                new Caption("Line", TextLook.Heading, new RectTransform().Fill(40, 20, 40, 20)) { Key = ware.Line },
            },
            new Panel("Mark", "kit/tag", Pinned(Alignment.UpperCenter, 0, -56, 460, 80))
            {
                new Caption("Text", TextLook.Words with { Color = Color.White }, new RectTransform().Fill(20, 6, 20, 6)) { Key = "advert.mark" },
            },
            countdown,
            close,
        };
    }

    /// <summary>A part of the whole, from its lower left.</summary>
    private static RectTransform Share(
        float left,
        float bottom,
        float right,
        float top) => new() { AnchorMin = new(left, bottom), AnchorMax = new(right, top), SizeDelta = Vector2.Zero };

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

    private readonly record struct Answer(string Name, TextKey Text, Tint Tint, Action Chosen)
    {
        /// <summary>It costs money, so hasty touches do not reach it.</summary>
        public bool ComesLast { get; init; }
    }
}
