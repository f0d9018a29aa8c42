using Popup;
using Velvet.Adverts;
using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>A golden box over a level: for an advert it opens, and the special piece in it flies onto the board. The level stands still for it.</summary>
public sealed partial class UI_ADPresent : BackClickPop
{
    private const float GrowTime = 0.3f, OpenTime = 0.35f;

    /// <summary>Above the straight way, in pixels.</summary>
    private const float Bow = 320;

    /// <summary>From the foot of the box to what is in it.</summary>
    private const float Depth = 240;

    private readonly HeldLevel level = new();
    private Vector2 aim;
    private bool isOpen;

    /// <summary>All that goes when the box opens.</summary>
    public List<SceneObject> HideObjects { get; } = [];

    /// <summary>The pieces that fly out.</summary>
    public required List<Icon> MoveItems { get; init; }
    public required EnhancedAnimationSequences ClickAnimation { get; init; }
    public required SceneObject _Effect { get; init; }
    public required Icon Box { get; init; }
    public required Rocking cover { get; init; }
    public required FadeGroup Veil { get; init; }

    /// <summary>A touch asks for an advert, also after one that was left before its end.</summary>
    public bool CanUse => !isOpen && !AdvertisementManager.IsInFront;
    public bool Visible { get; private set; }

    /// <summary>It has gone, opened or not.</summary>
    public Handlers Left { get; } = [];

    /// <summary>Makes it ready to be shown.</summary>
    public void Init()
    {
        (isOpen, Visible) = (false, false);
        foreach (var item in HideObjects) item.Active = true;
        Closed.Dress(Box);
        cover.Enabled = true;
        foreach (var item in MoveItems) item.Item.Active = false;
        _Effect.Active = false;
        Veil.Alpha = 1;
        Owner.Active = false;
    }

    /// <summary>It comes only when there is something in it.</summary>
    public void AppearADRewardBox()
    {
        if (Visible || TableDataManager.Instance.total_prob == 0) return;
        Visible = true;
        level.Hold();
        Owner.Active = true;
        Transform.LocalScale = Vector3.Zero;
        Tween.Scale(Transform, 1, GrowTime).Ease(Ease.OutBack);
    }

    public void OnClickBox()
    {
        if (!CanUse) return;
        AdvertisementManager.Instance?.ShowRewardedAd(BoxOpenAnimation, static () =>
            PopupUtility.OpenPopupLiteMessage("Opps! Video error, Please try agaim"));
    }

    /// <summary>Sends the box away without an advert.</summary>
    public void OnClickSkip()
    {
        if (CanUse) Leave();
    }

    public override void BackButtonClick() => OnClickSkip();

    /// <summary>The box is open: its piece is drawn and flies.</summary>
    public void RewardAnimation()
    {
        level.Release();
        Opened.Dress(Box);
        _Effect.Active = true;
        Sounds.Play("harp_answers");
        var colors = MatchManager.Instance.m_AppearColor;
        var (type, color) = (GetItemType(), colors[RandomSource.Range(0, colors.Count)]);
        MoveItems[0].Image.Sprite = Resources.Picture(GetItemString(type, color));
        MatchManager.Instance.AD_BonusItem(ItemEffect, ClickAnimation.GetAllDelay(), [type], [color]);
        StartRoutine(ClickAnimation.RunAnimation(Leave));
    }

    /// <summary>Learns where the pieces will lie.</summary>
    public void ItemEffect(List<Vector3> boardPositions)
    {
        foreach (var (i, place) in boardPositions.Index())
        {
            if (i >= MoveItems.Count) JxDebug.Log($"MoveItems Not contain  : {i}");
            else aim = ScreenPlace.PointOf(place);
        }
        // On a board that has no room for a piece nothing flies.
        MoveItems[0].Item.Active = boardPositions.Count > 0;
    }

    /// <summary>The picture of a piece; that of a jelly for what is no special one.</summary>
    public static string GetItemString(ItemType type, ColorType color)
    {
        var name = BoardPictures.Colours[(int)color - 1];
        return type switch
        {
            ItemType.Line_X => $"board/line-x-{name}",
            ItemType.Line_Y => $"board/line-y-{name}",
            ItemType.Line_C => $"board/line-cross-{name}",
            ItemType.Bomb => $"board/bomb-{name}",
            ItemType.Rainbow => "board/rainbow",
            _ => $"board/jelly-{name}",
        };
    }

    private static ItemType GetItemType() =>
        TableDataManager.Instance.GetADPresent(RandomSource.Range(0, TableDataManager.Instance.total_prob))!.item_type;

    private void BoxOpenAnimation()
    {
        isOpen = true;
        foreach (var item in HideObjects) item.Active = false;
        cover.Enabled = false;
        Box.Rect.LocalAngles = Vector3.Zero;
        Tween.Sequence()
            .Append(Tween.Scale(Box.Rect, new Vector3(1.12f, 0.82f, 1), OpenTime).Ease(Ease.OutQuad))
            .Append(Tween.Scale(Box.Rect, 1, OpenTime / 2).Ease(Ease.OutBack))
            .Then(RewardAnimation);
    }

    private void Rise()
    {
        var piece = MoveItems[0].Rect;
        (piece.AnchoredPosition, piece.LocalScale) = (Box.Rect.AnchoredPosition + new Vector2(0, Depth), Vector3.Zero);
        Tween.Scale(piece, 1.6f, RiseTime).Ease(Ease.OutBack);
        Tween.MoveAnchoredY(piece, Box.Rect.AnchoredPosition.Y + Depth + Bow, RiseTime).Ease(Ease.OutQuad);
    }

    /// <summary>The board comes into sight while the piece is on its way.</summary>
    private void Fly()
    {
        var piece = MoveItems[0].Rect;
        var (from, top) = (piece.AnchoredPosition, Vector2.Lerp(piece.AnchoredPosition, aim, 0.5f) + new Vector2(0, Bow));
        Tween.Run(FlyTime, share => piece.AnchoredPosition = Numbers.Bezier(from, top, aim, share).XY).Ease(Ease.InOutSine).On(piece);
        Tween.Scale(piece, PieceScale, FlyTime);
        Tween.Fade(Veil, 0, FlyTime / 2);
    }

    private void Land()
    {
        MoveItems[0].Item.Active = false;
        Sounds.Play("bubble");
    }

    private void Leave()
    {
        level.Release();
        Owner.Active = false;
        Left.Call();
    }
}
