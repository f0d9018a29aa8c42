using System.Collections;
using JxCore;
using Velvet.Assets;

namespace Velvet.Services;

/// <summary>A letter, half out of its envelope: a photo or an address, what is written, and what is enclosed.</summary>
public sealed partial class MailLetterPaper : PopupPanel
{
    private const float WordsBelowPhoto = -650, WordsBelowAddress = -390;

    private const float SlideWay = 330, SlideTime = 0.5f, SlideDelay = 0.3f, StampRise = 1.5f, StampTime = 0.15f;

    /// <summary>A photo that is larger, or takes longer, is left out.</summary>
    private const int MostBytes = 4 << 20;
    private const float MostSeconds = 10;

    private MailData? mailData;
    private bool goldIsFlying;

    /// <summary>None while no letter is open.</summary>
    public static MailLetterPaper? current => SingleObject.Get<MailLetterPaper>();

    /// <summary>The paper and all that is on it.</summary>
    public required RectTransform Sheet { get; init; }
    public required RectTransform Stamp { get; init; }
    public required SceneObject reward { get; init; }
    public required Image rewardImage { get; init; }
    public required Label rewardNumber { get; init; }

    /// <summary>Lets what is enclosed fly to its counter.</summary>
    public required FlyProp flyProp { get; init; }

    /// <summary>The frame of a single photo.</summary>
    public required Image singlePhoto { get; init; }

    /// <summary>Frames for several.</summary>
    public required Image[] photo { get; init; }
    public required Label _noPhotoText { get; init; }
    public required RectTransform Words { get; init; }
    public required Label _salutationText { get; init; }
    public required Label Text_Content { get; init; }
    public required Label _signatureText { get; init; }
    public required SceneObject _JxMailLetterStamp { get; init; }
    public required SceneObject _localMailLetterStamp { get; init; }
    public required Label _claimBtnText { get; init; }

    public void Init(MailData mail)
    {
        mailData = mail;
        ShowAward(mail.systemAwardItem);
        if (mail.ReadPages() is var (salutation, body, signature))
            (_salutationText.Text, Text_Content.Text, _signatureText.Text) = (salutation, body, signature);
        (_localMailLetterStamp.Active, _JxMailLetterStamp.Active) = (mail.IsLocalMail, !mail.IsLocalMail);
        StopAllRoutines();
        StartRoutine(DownLoadPhoto([.. mail.urlList.Where(static url => url.Trim().Length > 0)]));
    }

    /// <summary>Takes what is enclosed, and puts the letter away.</summary>
    public void OnClaim()
    {
        if (goldIsFlying || IsShowingOrHiding() || mailData is not { } mail) return;
        if (MailManager.current.GetMailData(mail.ID) is null)
        {
            // The server has taken it back meanwhile.
            Close();
            return;
        }
        if (!MailManager.current.Claim(mail)) return;
        if (flyProp.item is { type: SysteItemType.Diamond })
        {
            // The coins leave the letter one by one, so it stays until the last has gone.
            goldIsFlying = true;
            flyProp.Fly(flyItemGenerateOver: () =>
            {
                goldIsFlying = false;
                Close(PopupPanelCloseType.OK);
            });
            return;
        }
        flyProp.Fly();
        Close(PopupPanelCloseType.OK);
    }

    public void OnClose()
    {
        if (!goldIsFlying) Close();
    }

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        if (Info.data is MailData mail) Init(mail);
        base.OnShowEffectStart();
        Unfold();
    }

    /// <summary>The sheet slides out of its envelope, and the stamp lands on it.</summary>
    private void Unfold()
    {
        (Sheet.AnchoredPosition, Stamp.LocalScale) = (new(0, -SlideWay), Vector3.Zero);
        Sounds.Play("letter");
        Tween.MoveAnchoredY(Sheet, 0, SlideTime).Delay(SlideDelay).Ease(Ease.OutBack).Then(() =>
        {
            Stamp.LocalScale = Vector3.One * StampRise;
            Tween.Scale(Stamp, Vector3.One, StampTime).Ease(Ease.InQuad);
        });
    }

    private void ShowAward(SystemAwardItem? award)
    {
        flyProp.item = award;
        reward.Active = award is not null;
        _claimBtnText.Show(award is null ? "button.ok" : "claimbutton");
        if (award is not null) (rewardImage.Sprite, rewardNumber.Text) = (AssetUtility.CreateSystemItem(award.type, award.subType), award.numToString());
    }

    private IEnumerator DownLoadPhoto(string[] urls)
    {
        Image[] frames = urls.Length == 1 ? [singlePhoto] : photo;
        foreach (var frame in photo.Append(singlePhoto)) FrameOf(frame).Active = false;
        _noPhotoText.Owner.Active = urls.Length == 0;
        Words.OffsetMax = new(Words.OffsetMax.X, urls.Length == 0 ? WordsBelowAddress : WordsBelowPhoto);
        foreach (var (url, frame) in urls.Zip(frames))
        {
            if (url.Contains("://", StringComparison.Ordinal))
            {
                yield return Fetch(url.Trim(), frame);
                continue;
            }
            var found = AssetUtility.CreateLocalMailPhoto(url.Trim());
            yield return found;
            Place(found.Asset, frame);
        }
    }

    /// <summary>Photos from elsewhere come only over a safe way.</summary>
    private static IEnumerator Fetch(string url, Image frame)
    {
        if (!url.StartsWith("https://", StringComparison.OrdinalIgnoreCase)) yield break;
        using var request = new WebRequest(url).Send();
        var end = Clock.RealNow + MostSeconds;
        yield return Wait.Until(() => request.IsDone || request.Received > MostBytes || Clock.RealNow > end);
        if (request is { IsDone: true, Error: null, Received: <= MostBytes } && request.ToTexture() is { } texture)
            Place(new(texture.Name, texture, new(0, 0, texture.Width, texture.Height)), frame);
    }

    private static void Place(Sprite? picture, Image frame)
    {
        if (picture is null) return;
        frame.Sprite = picture;
        FrameOf(frame).Active = true;
    }

    private static SceneObject FrameOf(Image photo) => photo.Transform.Parent!.Owner;
}
