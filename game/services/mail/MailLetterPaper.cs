using System.Collections;
using JxCore;
using Velvet.Assets;

namespace Velvet.Services;

/// <summary>A letter, half out of its envelope: a photo or an address, what is written, and what is enclosed.</summary>
public sealed partial class MailLetterPaper : PopupPanel
{
    private const float WordsBelowPhoto = -660, WordsBelowAddress = -400;

    /// <summary>Who sends more than that, or takes longer, sends no photo.</summary>
    private const int MostBytes = 4 << 20;
    private const float MostSeconds = 10;

    private MailData? mailData;
    private bool goldIsFlying;

    /// <summary>None while no letter is open.</summary>
    public static MailLetterPaper? current => SingleObject.Get<MailLetterPaper>();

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
        MailManager.current.Claim(mail);
        if (flyProp.item is { type: SysteItemType.Diamond })
        {
            // The coins leave one by one, and from here.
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
        if (!goldIsFlying && !IsShowingOrHiding()) Close();
    }

    public override bool CanEscape()
    {
        if (base.CanEscape()) OnClose();
        return true;
    }

    protected override void OnShowEffectStart()
    {
        if (Info.data is MailData mail) Init(mail);
        base.OnShowEffectStart();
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
