using Match3;
using Velvet.Assets;
using Velvet.Tutorials;

namespace Velvet.GridCore;

/// <summary>What the steps of lessons are shown on.</summary>
public sealed partial class tutoBtn : Component
{
    /// <summary>Where a card stands, seen from the upper and from the lower edge of the screen.</summary>
    private const float UpOffsetY = -520, DownOffsetY = 62;

    private const int BesideLit = 10;
    private const float SlideTime = 0.45f, FarLeft = -1200;
    private const float ContinueDelay = 0.8f, ContinueFade = 0.4f;
    private const float ChangeTime = 0.15f;

    /// <summary>Of those who explain, in their order.</summary>
    [NamesText]
    private static readonly string[] Names = ["people.Nerys", "people.Kaya"];

    /// <summary>Panels have come to rest: whoever reads can go on.</summary>
    public event Action? OnButoBtnShow;

    /// <summary>Something was touched that is not to be used now.</summary>
    public event Action? Touched;

    public required NPCView[] npcViews { get; init; }
    public required RectTransform BottomPanel { get; init; }
    public required RectTransform CenterPanel { get; init; }
    public required TutorMaskHelper MaskLayer { get; init; }
    public required RectTransform Arrow { get; init; }

    /// <summary>Holds what is lifted over the veil.</summary>
    public required RectTransform ActiveLayer { get; init; }

    /// <summary>Who explains, and whatever points at something.</summary>
    public required SceneObject Said { get; init; }
    public required Icon Hand { get; init; }
    public required Image SourceImge { get; init; }

    /// <summary>Keeps touches from the game while there is something to read.</summary>
    public required Blocker OverBox { get; init; }
    public required Label ContinueText { get; init; }
    public required SpeakerTag NameTag { get; init; }

    /// <summary>Forgets the step before. Where one follows another the veil stays, and what was said and lit goes first: that is waited for.</summary>
    public Tween InitLayer(TutorStep step)
    {
        (Touched, OnButoBtnShow) = (null, null);
        var follows = Owner.Active;
        Owner.FadeIn();
        MaskLayer.SetMaskedMainAlpha(step.isMask);
        OverBox.TakesTouches = step.isBlock;
        if (follows)
        {
            MaskLayer.Darken(ChangeTime);
            return Said.FadeOut(ChangeTime).Then(Clear);
        }
        Clear();
        return default;
    }

    /// <summary>Who explains, counted from 1, and what. What stands in square brackets is coloured.</summary>
    public void SetNpcWithId(int npc, [NamesText] string desc)
    {
        for (var i = 0; i < npcViews.Length; i++) npcViews[i].SetActive(i == npc - 1);
        if (npc < 1 || npc > npcViews.Length) return;
        NameTag.Key = Names[npc - 1];
        npcViews[npc - 1].text.Text = TutorialView.Coloured(desc, '[', ']');
    }

    /// <summary>Who explains stands where she hides nothing that is lit: at the other side, or a little smaller.</summary>
    public void KeepClearOf(Rect lit)
    {
        const float Edge = 30, Behind = 40, Least = 0.6f;
        foreach (var view in npcViews)
        {
            var place = (RectTransform)view.npc.Transform;
            var top = BottomPanel.Height - Behind + place.Height + BottomPanel.AnchoredPosition.Y - Screen.Height / 2f;
            var (left, right) = ((lit.X + Screen.Width / 2f - Edge) / place.Width, (Screen.Width / 2f - lit.Right - Edge) / place.Width);
            var isRight = lit.Y < top && left < 1 && right > left;
            var size = lit.Y < top ? Math.Clamp(MathF.Max(left, right), Least, 1) : 1;
            place.Anchor = place.Pivot = new(isRight ? 1 : 0, 0);
            (place.AnchoredPosition, place.LocalScale) = (new(isRight ? -Edge : Edge, BottomPanel.Height - Behind), new(size, size, 1));
        }
    }

    /// <summary>
    /// Slides the card with the words in: 1 at the top, 2 at the bottom, 10 over or under what is lit, as the offset says, others in the middle, 0 not at all.
    /// </summary>
    /// <param name="posId">The place.</param>
    /// <param name="offset">How much higher, in hundredths of the screen.</param>
    public void SetBottomPanelPos(int posId, float offset)
    {
        var isBesideLit = posId is BesideLit && offset != 0;
        var (edge, y) = (isBesideLit ? offset > 0 ? 2 : 1 : posId) switch
        {
            1 => (1f, UpOffsetY),
            2 => (0f, DownOffsetY),
            _ => (0.5f, 0f),
        };
        BottomPanel.Anchor = BottomPanel.Pivot = new(0.5f, edge);
        if (isBesideLit && MaskLayer.Lit is { } lit) (BottomPanel.Anchor, y) = (Vector2.Half, offset > 0 ? lit.Top : lit.Y);
        BottomPanel.AnchoredPosition = new(0, y + offset / 100 * Screen.Height);
        if (posId != 0) Show(BottomPanel, new(FarLeft, 0));
    }

    /// <summary>Shows a picture in the middle.</summary>
    public void ShowCenterPanel([Names<SceneObject>("Tutorial/")] string picture)
    {
        if (picture != "" && AssetUtility.CreateTutorImage(picture) is { } sprite) SourceImge.Sprite = sprite;
        Show(CenterPanel, new(0, Screen.Height));
    }

    /// <summary>Says that a touch goes on.</summary>
    public void SetContinueVis(bool shown)
    {
        Tween.KillOf(ContinueText);
        ContinueText.Owner.Active = shown;
        ContinueText.Color = ContinueText.Color.WithA(0);
        if (shown) Tween.Fade(ContinueText, 1, ContinueFade).Delay(ContinueDelay);
    }

    /// <summary>Points at what the arrow stands on: 1 down, 2 to the left, 3 up, 4 to the right, 0 not at all.</summary>
    public void SetArrowDir(int dir)
    {
        const float Away = 110, FromCard = 150;
        Arrow.Owner.Active = dir != 0;
        var pointer = (RectTransform)Arrow.GetChild(0);
        Tween.KillOf(pointer);
        if (dir == 0) return;
        Arrow.LocalAngles = new(0, 0, dir switch { 2 => -90, 3 => 180, 4 => 90, _ => Arrow.LocalAngles.Z });
        pointer.AnchoredPosition = new(0, MaskLayer.unmaskedObj is TutorMaskHelper.TOTUR_UNMASKED_OBJECT.Other ? Away : FromCard);
        Tween.MoveAnchoredY(pointer, pointer.AnchoredPosition.Y + 20, 0.5f).Ease(Ease.InOutSine).Loop(backAndForth: true);
    }

    protected override void OnCreate() => OverBox.Clicked.Add(Touch);

    private void Clear()
    {
        MaskLayer.ResetUIMask();
        SetContinueVis(false);
        SetArrowDir(0);
        SetHandVis(false);
        BottomPanel.Owner.Active = CenterPanel.Owner.Active = false;
        Said.FadeIn(ChangeTime);
    }

    private void Touch() => Touched?.Invoke();

    /// <summary>Slides a panel to its place.</summary>
    private void Show(RectTransform panel, Vector2 way)
    {
        panel.Owner.Active = true;
        var place = panel.AnchoredPosition;
        Tween.KillOf(panel);
        panel.AnchoredPosition = place + way;
        Tween.MoveAnchored(panel, place, SlideTime).Ease(Ease.OutBack).Then(() => OnButoBtnShow?.Invoke());
    }
}
