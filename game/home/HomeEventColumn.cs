using System.Collections;
using static VelvetEngine.RectTransform;

namespace Velvet.Home;

/// <summary>
/// The buttons of the events along one edge of the home. They close up where nothing runs. While there are few, each is a card.
/// When there are more, all of them hang on two velvet banners: on the left what is free every day, on the right what ends.
/// </summary>
public sealed class HomeEventColumn : Component
{
    /// <summary>From so many buttons on, counted on both sides together, they hang on banners.</summary>
    private const int FirstOfBanner = 6;

    private const float Width = 188, CardTop = -272, CardStep = 206, CardInset = 126;

    /// <summary>A banner's rod and its first picture, from the upper edge of the screen, and its middle, from the side.</summary>
    private const float Rod = -184, FirstPicture = -250, BannerInset = 94;

    /// <summary>Degrees. Even the tip of a long banner moves by a few pixels only.</summary>
    private const float SwayAngle = 0.2f;
    private const float UnrollTime = 0.4f, IconInterval = 0.04f;

    /// <summary>From one picture on a banner to the next: wide while there are few, closer when many would reach the button below, which adverts lift.</summary>
    private const float WideStep = 130, Step = 109, Room = 683;
    private const int MostWide = 4;

    /// <summary>The gap between two pictures, and their greatest size.</summary>
    private const float Gap = 11, MostSize = 108;

    /// <summary>From the middle of the one that calls to the pictures above and below it.</summary>
    private const float CallingReach = 122;

    private readonly bool isLeft;
    private readonly List<HomeEventIcon> icons = [];
    private readonly SceneObject banner;
    private readonly RectTransform cloth = new() { Anchor = new(0.5f, 1), Pivot = new(0.5f, 1), AnchoredPosition = new(0, -44), SizeDelta = new(160, 64) };
    private readonly RectTransform end = new() { Anchor = new(0.5f, 1), Pivot = new(0.5f, 1), SizeDelta = new(160, 160) };
    private bool hasBanner;

    /// <summary>The column as it stands in the tree.</summary>
    public RectTransform Rect { get; }

    public HomeEventColumn(string name, bool isLeft)
    {
        this.isLeft = isLeft;
        Rect = Pinned(isLeft ? Alignment.UpperLeft : Alignment.UpperRight, 0, 0, Width, Width);
        banner = new("Banner", new RectTransform { Anchor = new(0.5f, 1), Pivot = new(0.5f, 1), AnchoredPosition = new(0, Rod + 20), SizeDelta = new(160, 64) })
        {
            new SceneObject("Hanging", new RectTransform { Anchor = new(0.5f, 1), Size = Vector2.Zero })
            {
                new Swaying { Rise = 0, Tilt = SwayAngle, Time = 2.2f },
                Slice("Cloth", "daily/banner-middle", cloth),
                Slice("End", "daily/banner-end", end),
            },
            Slice("Rod", "daily/banner-top", new RectTransform().Fill()),
        };
        Item = new(name, Rect) { this, banner };
        foreach (var look in HomeEvent.All.Select(static row => row.Button).OfType<HomeButton>()
            .Where(look => look.IsLeft == isLeft).Distinct().OrderBy(static look => look.Place))
        {
            var icon = new HomeEventIcon(look, Width);
            icon.Clicked.Add(look.Open);
            icons.Add(icon);
            Item.Add(icon);
        }
    }

    public SceneObject Item { get; }

    /// <summary>The button that an event has at this moment; none while it has none here.</summary>
    public Part? Find(HomeEvent row) => icons.Find(icon => icon.Button == row.Button && icon.Item.Active);

    /// <summary>The picture of an event, to be pointed at.</summary>
    public RectTransform? FindPicture(HomeEvent row) => (Find(row) as HomeEventIcon)?.PicturePlace;

    protected override void OnEnabled()
    {
        CallingButton.ComeHome();
        StartRoutine(Follow());
    }

    private static SceneObject Slice(string name, [Names<Sprite>] string picture, RectTransform place) =>
        new(name, place) { new Image { Sprite = Resources.Picture(picture), TakesTouches = false } };

    private static bool AreMany(PlayerData player) =>
        HomeEvent.All.Where(row => row.Button is not null && row.IsRunning(player)).Select(static row => row.Button).Distinct().Count() >= FirstOfBanner;

    private IEnumerator Follow()
    {
        while (true)
        {
            if (PlayerData.current is { } player) Arrange(player);
            yield return Wait.Seconds(1);
        }
    }

    private void Arrange(PlayerData player)
    {
        var (calling, isMany) = (CallingButton.Find(player), AreMany(player));
        var shown = icons.Select(static icon => (Icon: icon, Row: icon.Button.FindRunning())).Where(static pair => pair.Row is not null).ToList();
        foreach (var icon in icons) icon.Item.Active = shown.Exists(pair => pair.Icon == icon);
        var step = shown.Count > MostWide ? MathF.Min(Step, Room / (shown.Count - 2)) : WideStep;
        var size = MathF.Min(MostSize, step - Gap);
        var callingRoom = CallingReach + size / 2 - step;
        var y = isMany ? FirstPicture : CardTop;
        var inset = (isMany ? BannerInset : CardInset) - Width / 2;
        foreach (var (icon, row) in shown)
        {
            var isCalling = isMany && icon.Button == calling;
            if (isCalling && icon != shown[0].Icon) y -= callingRoom;
            (icon.Rect.AnchoredPosition, icon.Rect.Height) = (new(isLeft ? inset : -inset, y), MathF.Min(MostSize, step));
            icon.Show(
                row!, !isMany ? HomeEventLook.Card : isCalling ? HomeEventLook.Calling : HomeEventLook.Quiet, size, row!.IsWaiting?.Invoke(player) is true);
            y -= isMany ? step + (isCalling ? callingRoom : 0) : CardStep;
        }
        HangBanner(isMany && shown.Count > 0, length: Rod - (y + step) + 84);
    }

    /// <param name="isThere">There is enough to hang on it.</param>
    /// <param name="length">From its rod to its tip.</param>
    private void HangBanner(bool isThere, float length)
    {
        (cloth.SizeDelta, end.AnchoredPosition) = (new(160, length - 24 - 90), new(0, -20 - length + 90));
        banner.Active = isThere;
        if (isThere && !hasBanner) Unroll();
        hasBanner = isThere;
    }

    private void Unroll()
    {
        banner.Transform.LocalScale = new(1, 0.1f, 1);
        Tween.ScaleY(banner.Transform, 1, UnrollTime).Ease(Ease.OutBack);
        foreach (var (i, icon) in icons.Where(static icon => icon.Item.Active).Index())
            Popup.PopupAnimationUtility.AnimateScale(icon.Rect, Ease.OutBack, 0, 1, 0.3f, UnrollTime / 2 + i * IconInterval);
    }
}
