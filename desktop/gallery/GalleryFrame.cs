/*
 * Runs the gallery's screen: it builds the title, two bars and the page area once, then swaps the
 * contents between them. Buttons, keys and the index's page tiles end in Show, which destroys the
 * old contents, makes the new and lets SlideIn bring them in. The number -1 stands for the index,
 * 0 and up for places in GalleryPages.All. The static lastShown outlives the frame, so a frame
 * built after a visit to another scene opens where the last one was. The tween in coming tells
 * FreeSceneBefore when to start.
 */
using System.Collections;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Shows one page at a time between a title and a bar to turn them, or the index of all.</summary>
internal sealed class GalleryFrame : Component
{
    /// <summary>
    /// Equals what Array.FindIndex gives for no match, so StartAt with an unknown name falls back
    /// to the index without a case of its own.
    /// </summary>
    private const int Index = -1;
    private const float TurnTime = 0.35f;
    private const float TurnWay = 300;

    private static int lastShown = Index;

    private readonly Ribbon title = new("Title", Pinned(Alignment.UpperCenter, 0, -40, 700, Ribbon.Height));
    private readonly Label said = TextLook.WhiteWords.NewLabel();
    private readonly RectTransform pages = new RectTransform().Fill();
    private SceneObject? page;
    private SceneObject? hills;
    private SceneObject bar = null!;
    private SceneObject slimBar = null!;
    private SceneObject things = null!;
    private SceneObject front = null!;
    private Tween coming;
    private int shown;

    static GalleryFrame() => World.OnReset(() => lastShown = Index);

    public required SceneObject Things { get; init; }

    private static GalleryPage[] Pages => GalleryPages.All;

    /// <summary>Lets the gallery open at a page; false when there is none of that name.</summary>
    public static bool StartAt(string page)
    {
        lastShown = Array.FindIndex(Pages, one => one.Card.Name == page);
        return lastShown != Index;
    }

    protected override void OnCreate()
    {
        Owner.Add(new SceneObject("Pages", pages));
        Owner.Add(title);
        Owner.Add(bar = new SceneObject("Bar", Pinned(Alignment.LowerCenter, 0, 36, 1000, 116))
        {
            NewBack(110),
            NewIndex(Pinned(Alignment.MiddleLeft, 126, 0, 110, 110)),
            new Panel("Said", "kit/toast", Pinned(Alignment.Center, 63, 0, 610, 104))
            {
                new SceneObject("Text", new RectTransform().Fill(40, 8, 40, 8)) { said },
            },
            NewNext(110),
        });
        Owner.Add(slimBar = new SceneObject("Slim bar", Pinned(Alignment.LowerCenter, 0, 4, 300, 72))
        {
            new FadesAtRest(),
            NewBack(68),
            NewIndex(At(0, 0, 68, 68)),
            NewNext(68),
        });
        // Comes last because Show switches the title and both bars on or off, so they must exist
        // by now.
        Show(lastShown, 1);
    }

    protected override void OnSceneLoaded(Scene scene, bool alone) => StartRoutine(FreeSceneBefore());

    protected override void OnFrame()
    {
        // While somebody types in a text field, the arrows, Home and the back key belong to the
        // text and must not turn the page.
        if (EventSystem.Selected is { } selected && selected.Get<InputField>() is { IsFocused: true }) return;
        if (Pointer.Pressed(Key.Right)) Turn(1);
        if (Pointer.Pressed(Key.Left)) Turn(-1);
        if (BackKey.IsPressed || Pointer.Pressed(Key.Home)) Show(Index, -1);
    }

    private PushButton NewBack(float size) =>
        new("Back", ButtonLook.Round(Tint.Pink), Pinned(Alignment.MiddleLeft, 0, 0, size, size)) { Icon = "kit/glyph-left", Clicked = { () => Turn(-1) } };

    private PushButton NewNext(float size) =>
        new("Next", ButtonLook.Round(Tint.Pink), Pinned(Alignment.MiddleRight, 0, 0, size, size)) { Icon = "kit/glyph-right", Clicked = { () => Turn(1) } };

    private PushButton NewIndex(RectTransform place) =>
        new("Index", ButtonLook.Round(Tint.Purple), place) { Icon = "kit/glyph-menu", Clicked = { () => Show(Index, -1) } };

    /// <summary>
    /// Goes round a ring of all pages plus the index. The + 1 shifts the index to 0, and the added
    /// length keeps the sum from going negative. With 10 pages, back from the index gives (-1 - 1 +
    /// 1 + 11) % 11 - 1 = 9, the last page; on from 9 gives 22 % 11 - 1 = -1, the index.
    /// </summary>
    private void Turn(int way) => Show((shown + way + 1 + Pages.Length + 1) % (Pages.Length + 1) - 1, way);

    /// <summary>Puts a page in place of the present one; it comes in from the side that it was turned from.</summary>
    private void Show(int number, int way)
    {
        if (page != null) World.Destroy(page);
        if (things != null) World.Destroy(things);
        if (front != null) World.Destroy(front);
        // A page that showed the home leaves its banner behind.
        Velvet.Adverts.AdvertisementManager.Instance?.HideBannerAd();
        lastShown = shown = number;
        // Both holders are made anew before the page, since Build receives them in its stage.
        Things.Add(things = new("Things of the page"));
        Owner.Add(front = new("Front", new RectTransform().Fill()));
        var isWhole = number != Index && Pages[number].Card.IsWhole;
        (title.Item.Active, bar.Active, slimBar.Active) = (!isWhole, !isWhole, isWhole);
        // Must come before SlideIn, which looks at hills to choose where the fade starts.
        if (!isWhole && hills == null) ShowHills();
        title.Label.Text = number == Index ? "Gallery" : Pages[number].Card.Title;
        // Said before the page is built, so that a message from the page's own Build replaces this
        // one.
        Say(number == Index ? $"{Pages.Length} pages" : $"{Pages[number].Card.Title}, {number + 1} of {Pages.Length}");
        Scenes.ComeToLife(() =>
            page = number == Index ? new GalleryIndex(to => Show(Array.IndexOf(Pages, to), 1)) : Pages[number].Build(new(Say, things, front)));
        pages.Owner.Add(page!);
        coming = SlideIn((RectTransform)page!.Transform, isWhole ? 0 : way * TurnWay);
        // The hills stay until the whole page has faded in over them; removed earlier, they would
        // leave a gap behind it.
        if (isWhole && hills != null) coming.Then(() => World.Destroy(hills));
    }

    /// <summary>Behind pages that leave room for them; below a whole page they would only take memory.</summary>
    private void ShowHills()
    {
        Owner.Add(hills = new("Hills", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("backgrounds/hills") } });
        hills.Transform.MoveFirst();
    }

    private Tween SlideIn(RectTransform shown, float from)
    {
        // With no hills behind it the page is opaque from the start, and the fade from 1 to 1
        // merely measures the time. The move takes equally long, so the returned fade stands for
        // the end of both.
        var fade = shown.Owner.GetOrAdd<FadeGroup>();
        fade.Alpha = hills == null ? 1 : 0;
        shown.AnchoredPosition = new(from, 0);
        Tween.MoveAnchoredX(shown, 0, TurnTime).Ease(Ease.OutCubic);
        return Tween.Fade(fade, 1, TurnTime);
    }

    /// <summary>What only the scene before needed is given back, as between two screens of the game, but not while anything moves.</summary>
    private IEnumerator FreeSceneBefore()
    {
        yield return coming;
        Resources.FreeUnused();
    }

    private void Say(string text)
    {
        Log.Info($"Gallery: {text}");
        said.Text = text;
        // A pop still running is ended first: it would go on writing the scale against the new
        // one, and its jump to the end would undo the 0.9 if it came later.
        Tween.KillOf(said.Transform, toEnd: true);
        said.Transform.LocalScale = new(0.9f, 0.9f, 1);
        Tween.Scale(said.Transform, 1, 0.25f).Ease(Ease.OutBack);
    }
}
