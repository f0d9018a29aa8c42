/*
 * Builds one row of the letter list and fills it from a letter. Build makes the scene tree with
 * stand-by pictures and ties the buttons to the row; Init then writes a letter into it and keeps
 * its id, so it has to run before a press can reach any letter. ShowSender chooses between the
 * sender's face and a picture of the letter's kind. Accept and Refuse pass only the id to
 * MailManager, which looks the letter up and does the rest.
 */
using Velvet.Assets;
using static VelvetEngine.RectTransform;

namespace Velvet.Services;

/// <summary>A letter in the list of the letter box.</summary>
public sealed class MailItemInfo : Component
{
    /// <summary>
    /// Serves the row and its strip of answers alike. The picture tiles, 122 high and centred,
    /// leave 12 free above and below, so a lower row needs smaller tiles too.
    /// </summary>
    public const float Height = 146;

    /// <summary>The card of a letter that nobody has looked at.</summary>
    private static readonly Color Gold = Color.Hex("FFF0B8");

    /// <summary>
    /// ShowSender reads this with the plain indexer, so a letter type without an entry throws
    /// there. The folder is put in front at the lookup.
    /// </summary>
    [Names<Sprite>("letters/")]
    private static readonly Dictionary<MailData.EMailType, string> Pictures = new()
    {
        [MailData.EMailType.JxMail] = "mail-letter",
        [MailData.EMailType.FriendRequest] = "mail-friend",
        [MailData.EMailType.ReceiveLive] = "mail-life",
        [MailData.EMailType.AskForLive] = "mail-ask",
        [MailData.EMailType.LocalMail] = "mail-post",
    };

    /// <summary>
    /// Types without an entry fall back to "mail.open" in Init: AskForLive shows "mail.send",
    /// LocalMail "mail.open". A friend request gets the fallback as well, but on a hidden button.
    /// </summary>
    private static readonly Dictionary<MailData.EMailType, string> Answers = new()
    {
        [MailData.EMailType.ReceiveLive] = "mail.accept",
        [MailData.EMailType.AskForLive] = "mail.send",
    };

    public required Image icon { get; init; }
    public required Label content { get; init; }
    public required PushButton BtnAccept { get; init; }

    /// <summary>Only who asks to be a friend can be refused.</summary>
    public required PushButton BtnRefuse { get; init; }
    public required PushButton BtnAgree { get; init; }

    /// <summary>The sender, when it is somebody with a face.</summary>
    public required Image headIcon { get; init; }
    public required Image SmallIcon { get; init; }
    public required SceneObject News { get; init; }
    public required Image Card { get; init; }
    public required SceneObject Reward { get; init; }
    public required Image RewardPicture { get; init; }
    public required Label RewardNumber { get; init; }

    /// <summary>
    /// Empty until Init. The handlers read it at the moment of a press, so they act on the letter
    /// that was set last.
    /// </summary>
    [Fresh] public string mailId { get; private set; } = "";

    public void Init(MailData mail)
    {
        mailId = Owner.Name = mail.ID;
        content.Text = mail.title;
        News.Active = mail.IsNew;
        Card.Color = mail.IsNew ? Gold : Color.White;
        ShowSender(mail);
        // A friend request shows Refuse and Agree, any other kind the one wide button. Both sets
        // lie on the same space at the right, so just one may be active.
        var isRequest = mail.mailType == MailData.EMailType.FriendRequest;
        (BtnRefuse.Item.Active, BtnAgree.Item.Active, BtnAccept.Item.Active) = (isRequest, isRequest, !isRequest);
        BtnAccept.Key = Answers.GetValueOrDefault(mail.mailType, "mail.open");
        var award = mail.systemAwardItem;
        Reward.Active = award is not null;
        // Without an award the picture and number keep their former values, hidden along with
        // their tile.
        if (award is null) return;
        (RewardPicture.Sprite, RewardNumber.Text) = (AssetUtility.CreateSystemItem(award.type, award.subType), award.numToString());
    }

    /// <summary>
    /// Nothing happens when the letter has left the list meanwhile. One with content opens as a
    /// MailLetterPaper; another is claimed at once.
    /// </summary>
    public void Accept() => MailManager.current.Accept(mailId);
    public void Refuse() => MailManager.current.Refuse(mailId);

    internal static SceneObject Build()
    {
        var green = ButtonLook.Small(Tint.Green);
        // Measured from the right edge, this button covers 18 to 208. Agree covers 18 to 122 and
        // Refuse 140 to 244, in the same place.
        var accept = new PushButton("Accept", green with { Text = green.Text with { Size = 46 } }, Pinned(Alignment.MiddleRight, -18, 0, 190, 106));
        var refuse = new PushButton("Refuse", ButtonLook.Small(Tint.Red), Pinned(Alignment.MiddleRight, -140, 0, 104, 100)) { Icon = "kit/glyph-close" };
        var agree = new PushButton("Agree", ButtonLook.Small(Tint.Green), Pinned(Alignment.MiddleRight, -18, 0, 104, 100)) { Icon = "kit/glyph-check" };
        // These sprites only stand by: ShowSender replaces the first and third for each letter,
        // and the face when a sender is found.
        var (picture, head, small) = (NewPicture("letters/mail-post"), NewPicture("neighbours/mila"), NewPicture("letters/mail-friend"));
        // The left inset clears the picture tile, which ends at 22 + 122 = 144, by 14. The right
        // one clears the reward, which reaches 218 + 112 = 330, by 14 too.
        var words = new Caption("Text", TextLook.Words, new RectTransform().Fill(158, 14, 344, 14), align: Alignment.MiddleLeft);
        var award = NewPicture("icons/coin");
        var number = new Caption("Number", TextLook.WhiteNumber with { Size = 36 }, Pinned(Alignment.LowerCenter, 0, 2, 108, 44));
        number.Label.OutlineColor = Palette.Plum;
        number.Label.OutlineWidth = 4;
        var reward = new Panel("Reward", "kit/tile-yellow", Pinned(Alignment.MiddleRight, -218, 0, 112, 108))
        {
            new SceneObject("Picture", Pinned(Alignment.UpperCenter, 0, -6, 70, 70)) { award },
            number,
        };
        var card = new Panel("Card", "kit/choice", new RectTransform().Fill()) { Image = { TakesTouches = false } };
        var news = new Badge("News", Tint.Red, Pinned(Alignment.UpperLeft, -4, 4, 36, 36));
        var row = new MailItemInfo
        {
            icon = picture,
            content = words.Label,
            BtnAccept = accept,
            BtnRefuse = refuse,
            BtnAgree = agree,
            headIcon = head,
            SmallIcon = small,
            News = news,
            Card = card.Image,
            Reward = reward,
            RewardPicture = award,
            RewardNumber = number.Label,
        };
        // Agree shares the handler of Accept, since MailManager tells a friend request from other
        // letters by its type.
        accept.Clicked.Add(row.Accept);
        agree.Clicked.Add(row.Accept);
        refuse.Clicked.Add(row.Refuse);
        // Hangs from the top edge of its parent and stretches with its width, less 16: in a list
        // 900 wide the row is 884.
        return new("Mail", new RectTransform { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = new(-16, Height) })
        {
            row,
            card,
            new Panel("Picture", "kit/tile-lilac", Pinned(Alignment.MiddleLeft, 22, 0, 122, 122))
            {
                new SceneObject("Kind", new RectTransform().Fill(10, 10, 10, 10)) { picture },
            },
            new Panel("Head", "kit/round-cream", Pinned(Alignment.MiddleLeft, 22, 0, 122, 122))
            {
                new Mask(),
                new SceneObject("Face", new RectTransform().Fill(4, 8, 4, 0)) { head },
            },
            new SceneObject("Kind", Pinned(Alignment.LowerLeft, 104, 10, 54, 54)) { small },
            words,
            reward,
            new SceneObject("Answers", Pinned(Alignment.MiddleRight, 0, 0, 260, Height)) { new Latecomer(), accept, refuse, agree },
            news,
        };
    }

    private static Image NewPicture([Names<Sprite>] string picture) => new() { Sprite = Resources.Picture(picture), KeepsAspect = true, TakesTouches = false };

    /// <summary>
    /// The large icon and the face each sit one object below their tile, and the two tiles lie on
    /// the same spot. Hiding therefore goes through the parent; another level in Build would hide
    /// the wrong object.
    /// </summary>
    private void ShowSender(MailData mail)
    {
        // The sender is null when FromUid belongs to no known neighbour; then the kind fills the
        // large tile and the small icon is hidden.
        var (kind, sender) = (Resources.Picture("letters/" + Pictures[mail.mailType]), Neighbour.Find(mail.FromUid));
        icon.Sprite = SmallIcon.Sprite = kind;
        (icon.Transform.Parent!.Owner.Active, headIcon.Transform.Parent!.Owner.Active, SmallIcon.Owner.Active) = (sender is null, sender is not null, sender is not null);
        if (sender is not null) headIcon.Sprite = Resources.Picture(sender.Picture);
    }
}
