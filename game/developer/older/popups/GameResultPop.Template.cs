/*
 * Builds the tree of the result screen and joins it to the popup that runs it. New first makes the
 * parts that the popup's required members ask for, then the popup, and last the links that need
 * it: the way back for the animations, and the clicks. After that it puts the backdrop, the empty
 * stars, the real ones, the card and the buttons into the screen in that order. The popup is
 * returned rather than the screen, and it shows nothing of a result until Open is called.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

public sealed partial class GameResultPop
{
    /// <summary>
    /// Picked by the number of stars already shown, so there must be an entry for each star that
    /// can be won.
    /// </summary>
    [Names<SoundClip>] private static readonly string[] StarSounds = ["star1", "star2", "star3"];

    /// <summary>The middle one is the largest and stands highest.</summary>
    private static readonly (float X, float Y, float Size, float Angle)[] Stars = [(-307, 322, 312, 14), (0, 406, 414, 0), (307, 322, 312, -14)];

    /// <summary>Builds it as a screen of its own.</summary>
    public static GameResultPop New()
    {
        // The stars are made upright; their tilt is set further down, together with that of the
        // empty stars.
        var stars = Stars.Select(static (star, i) => new Icon($"Star {i + 1}", "older/star-on", At(star.X, star.Y, star.Size, star.Size))
        {
            ParticleEffect.Build("glimmer", "Shine", Color.Hex("FFE27A"), size: ParticleEffect.OnCanvas),
            ResultStarAni.NewPlayer(),
            new ResultStarAni(),
        }).ToArray();
        // Each pill hangs under its star, and farther down under the larger middle one: its centre
        // is at 406 - 236 = 170, at the sides at 322 - 182 = 140.
        var gold = Stars.Select(static (star, i) => NewPill($"Gold {i + 1}", At(star.X, star.Y - (i == 1 ? 236 : 182), 196, 76))).ToArray();
        var sparks = new[] { -150f, 0, 150 }.Select(NewSpark).ToArray();
        var (total, points) = ((TextLook.Number with { Color = Palette.Berry, Size = 100 }).NewLabel(align: Alignment.MiddleLeft), new CountingNumber());
        // Has a size only. ShowScore sets its anchors along the bar, so the mark stands at a share
        // of the bar's width whatever that width is.
        var mark = new RectTransform { SizeDelta = new(9, 62) };
        var bar = new ProgressBar("Bar", At(0, 252, 874, 50));
        bar.Add(new SceneObject("Best so far", mark) { new Image { Sprite = Resources.Picture("kit/pixel"), Color = Palette.Plum, TakesTouches = false } });
        var best = new Ui.Panel("New best", "kit/badge-orange", At(286, 336, 250, 84))
        {
            new Caption("Words", TextLook.WhiteNumber, new RectTransform().Fill(16, 4, 16, 4)) { Key = "workshop.result.best" },
            new Jump(),
        };
        foreach (var spark in sparks) best.Add(spark);
        var score = new SceneObject("Score", new RectTransform().Fill())
        {
            new Caption("Heading", TextLook.Heading, At(-370, 332, 140, 70)) { Key = "workshop.result.score" },
            new SceneObject("Points", At(-130, 334, 320, 84))
            {
                (TextLook.Number with { Color = Palette.Berry, Size = 72 }).NewLabel(align: Alignment.MiddleLeft),
                points,
            },
            bar,
            best,
        };
        // One and the same object places the panel below and becomes the popup's Card, which is
        // why scaling Card when a star lands moves the visible card.
        var card = At(0, -341, 958, 800);
        var more = new PushButton("More gold", ButtonLook.Advert, At(232, -214, 424, 146))
        {
            Inside =
            {
                new Icon("Film", "kit/advert", Pinned(Alignment.MiddleLeft, 66, 4, 80, 80)),
                new Caption("Times", ButtonLook.Advert.Text with { Size = 76 }, new RectTransform().Fill(130, 4, 130, 0), $"x{GoldOfAdvert}"),
                new Icon("Coin", "icons/coin", Pinned(Alignment.MiddleRight, -60, 4, 80, 80)),
                new Jump(),
            },
        };
        var again = new PushButton("Again", ButtonLook.Side, At(-353, -750, 190, 184)) { Icon = "kit/glyph-retry" };
        var next = new PushButton("Next", ButtonLook.Large(Tint.Green), At(114, -744, 670, 192)) { Key = "workshop.result.next" };
        var buttons = new SceneObject("Buttons", new RectTransform().Fill()) { again, next };
        // Kept hidden until the popup sends it off with Begin. The popup holds the animation on
        // it, not the icon.
        var coin = GoldPlueAni.NewCoin();
        coin.Item.Active = false;
        var popup = new GameResultPop
        {
            m_resultstar = stars,
            StarGold = gold,
            Card = card,
            Score = score,
            Points = points,
            newscore = bar,
            BestMark = mark,
            NewBest = best,
            m_newscoreeffect = sparks,
            rewardgold = total,
            truckgoldani = coin.Item.Get<GoldPlueAni>()!,
            MoreGold = more,
            Buttons = buttons,
            myfoodtruck = new("Your truck", "workshop.result.truck", 216, 72, At(-228, 42, 424, 334)),
            rewardtruck = new("New truck", "workshop.result.newTruck", 280, 34, At(228, 42, 424, 334), hasStand: true),
        };
        // The stars and the coin were built before the popup, so their way back to it is set here.
        // It has to be there before any of them begins: the coin calls the popup when its flight
        // ends.
        foreach (var star in stars) star.Item.Get<ResultStarAni>()!.m_gameresultpop = popup;
        popup.truckgoldani.m_gameresultpop = popup;
        more.Clicked.Add(popup.GetMoreGold);
        again.Clicked.Add(popup.Restart);
        next.Clicked.Add(popup.NextLevel);
        var screen = new SceneObject("Star result", new RectTransform().Fill())
        {
            popup,
            NewTheatre(popup.Skip),
            new Aura("Light", 0, 330),
            PopupGameWin.Festive("party", 0),
            PopupGameWin.Festive("confetti", -420),
            PopupGameWin.Festive("confetti", 420),
        };
        // Gives each star its tilt and puts an empty star of the same place, size and angle into
        // the screen. The empty ones stay visible, so a stage won with two stars shows the third
        // as a gap.
        foreach (var (i, (x, y, size, angle)) in Stars.Index())
        {
            stars[i].Rect.LocalAngles = new(0, 0, angle);
            screen.Add(new Icon("Empty star", "older/star-off", new RectTransform
            {
                AnchoredPosition = new(x, y),
                Size = new(size, size),
                LocalAngles = new(0, 0, angle),
            }));
        }
        // Added after the empty stars, which have the same places.
        foreach (var part in stars.Select(static star => star.Item).Concat(gold)) screen.Add(part);
        screen.Add(NewWord());
        screen.Add(new Ui.Panel("Card", "kit/card", card)
        {
            score,
            popup.myfoodtruck,
            popup.rewardtruck,
            new Icon("Coin", "icons/coin", At(-372, -214, 112, 112)),
            new SceneObject("Gold", new RectTransform { Pivot = new(0, 0.5f), AnchoredPosition = new(-296, -212), Size = new(300, 120) }) { total },
            more,
            coin,
        });
        // Only pictures that belong to a button go on taking touches, so a touch elsewhere on the
        // card can reach the theatre behind it and skip. Hidden parts are included because the
        // coin is inactive by now. Meeting a picture twice does no harm, since &= can only turn
        // touches off.
        foreach (var ground in new[] { card, popup.myfoodtruck.Rect, popup.rewardtruck.Rect }.SelectMany(static part => part.Owner.GetAllBelow<Image>(inactiveToo: true)))
            ground.TakesTouches &= ground.GetAbove<Button>() is not null;
        screen.Add(buttons);
        return popup;
    }

    /// <summary>
    /// The word is looked up when the row is built, not each time a result is shown.
    /// </summary>
    private static LetterRow NewWord()
    {
        var word = new LetterRow("Word", Sticker.Pink, 180, At(0, 690, 980, 300)) { Sag = 56 };
        word.Write(Texts.Of("workshop.result.word"));
        return word;
    }

    /// <summary>
    /// The backdrop is one large button that skips the show. The drapes and the valance take no
    /// touches, so they don't get in its way; once the show is over, Skip itself ignores further
    /// presses.
    /// </summary>
    private static SceneObject NewTheatre(Action skip) => new("Theatre", new RectTransform().Fill())
    {
        new Image { Sprite = Resources.Picture("stage/back") },
        new Button { Clicked = { skip } },
        NewDrape("Left drape", 0, 1),
        NewDrape("Right drape", 1, -1),
        new SceneObject("Valance", Pinned(Alignment.UpperCenter, 0, 130, Screen.Width, 500))
        {
            new Image { Sprite = Resources.Picture("stage/valance"), TakesTouches = false },
        },
        new Icon("Foot lights", "stage/foot-lights", Pinned(Alignment.LowerCenter, 0, 0, Screen.Width, 64)),
    };

    /// <summary>
    /// The pivot is the left edge for both drapes. The right one is anchored with side 1 to the
    /// right edge and mirrored by -1 about that pivot, so its 250 units reach inwards instead of
    /// off the screen.
    /// </summary>
    private static SceneObject NewDrape(string name, float side, float mirror) =>
        new(name, new RectTransform { Anchor = new(side, 1), Pivot = new(0, 1), SizeDelta = new(250, 1960), LocalScale = new(mirror, 1, 1) })
        {
            new Image { Sprite = Resources.Picture("stage/drape"), TakesTouches = false },
        };

    /// <summary>
    /// Prepare looks for a label below the pill and writes the gold of the star into it, so the
    /// caption should remain its only one.
    /// </summary>
    private static SceneObject NewPill(string name, RectTransform place) => new Ui.Panel(name, "kit/badge-purple", place)
    {
        new Icon("Coin", "icons/coin", Pinned(Alignment.MiddleLeft, 22, 0, 52, 52)),
        new Caption("Number", TextLook.WhiteNumber, new RectTransform().Fill(left: 78, right: 10)),
        new Jump(),
    };

    /// <summary>
    /// The popup hides the sparks before each show and restarts their particles one after another
    /// for a new best score.
    /// </summary>
    private static SceneObject NewSpark(float x)
    {
        var spark = ParticleEffect.Build("arrive", tint: Color.Hex("FFD24A"), size: ParticleEffect.OnCanvas);
        spark.Transform.LocalPosition = new(x, 0);
        return spark;
    }
}
