/*
 * Opens the letter box and single letters for a trial player. The buttons all work on the shared
 * MailManager.current, and each clears it first, directly or through Fill or Open, so no button
 * depends on what another left behind. Fill mixes one local letter with notes read from JSON as a
 * server would send them; Open keeps a single local letter and opens it at once.
 */
using Velvet.Desktop.Staging;
using Velvet.Services;

namespace Velvet.Desktop.Gallery;

/// <summary>The letter box with all kinds of letters in it, and letters with and without photos.</summary>
[GalleryPage(PageGroup.Screens, "Letters", "icons/mailbox", IsWhole = true)]
internal static class LettersPage
{
    /// <summary>
    /// The ids have to stay unique, and "n4" has to stay the letter with two pictures, as a button
    /// asks for it by that id. Times fall from 9 to 2 in the order of the ids.
    /// </summary>
    private const string Notes =
        """
        {"mailList": [
          {"id": "n1", "type": 2, "fromUid": "mila", "name": "Mila", "sendTime": 9}, {"id": "n2", "type": 3, "fromUid": "tomas", "name": "Tomas", "sendTime": 8},
          {"id": "n3", "type": 1, "fromUid": "noor", "name": "Noor", "sendTime": 7},
          {"id": "n4", "type": 0, "newContent": "A word from the Parade|Dear guest,||Two photos, and neither of them shows the parade. It was too quick.||The Parade",
            "attachment": "Star-0-1", "urlList": ["photo-kitchen", "photo-island"], "sendTime": 6},
          {"id": "n5", "type": 2, "fromUid": "linh", "name": "Linh", "sendTime": 5}, {"id": "n6", "type": 1, "fromUid": "yuki", "name": "Yuki", "sendTime": 4},
          {"id": "n7", "type": 3, "fromUid": "anouk", "name": "Anouk", "sendTime": 3}, {"id": "n8", "type": 2, "fromUid": "kofi", "name": "Kofi", "sendTime": 2}]}
        """;

    public static SceneObject Build(GalleryStage stage)
    {
        // Setup comes before any opener can be pressed: the player, then the config, then the hill
        // and the panels on the stage.
        var player = TrialPlayer.Begin();
        (player.stamina.count, player.stamina.lastTimeAdded) = (PlayerData.MaxStaminaCount - 2, DateTimeUtility.ToText(DateTimeUtility.GetNow()));
        GameConfig.Instance!.LoadAtOnce();
        TrialPlayer.BeginOnHill();
        PanelsPage.AddPanelsTo(stage);
        return new SceneObject("Letters", new RectTransform().Fill())
        {
            new Image { Sprite = Resources.Picture("backgrounds/evening") },
            new Openers("Letters page",
            [
                ("Letter box", static () =>
                {
                    Fill();
                    MailManager.ShowMailBoxUI();
                }),
                ("Empty box", static () =>
                {
                    // Only clears, without filling again, so the box is shown with no letters.
                    MailManager.current.Clear();
                    MailManager.ShowMailBoxUI();
                }),
                ("With a photo", static () => Open("L05")),
                ("Without one", static () => Open("L07")),
                ("Two photos", static () =>
                {
                    Fill();
                    // Accept finds a letter by id, so Fill has to have added the notes before it.
                    MailManager.current.Accept("n4");
                }),
                ("The longest", static () => Open("L12")),
            ]),
            new UserInfoBar("Player"),
        };
    }

    private static void Fill()
    {
        var letters = MailManager.current;
        // Without this, pressing a button again would add the same letters a second time.
        letters.Clear();
        letters.AddLocalMail("L05");
        // The parsed text must have a "mailList" entry; its items are turned into letters one at a
        // time by CreateMailFromServer.
        letters.AddMails(JxJSON.Deserialize(Notes)!["mailList"].Entries().Select(MailData.CreateMailFromServer));
    }

    private static void Open(string id)
    {
        // The order matters: the box is emptied, the letter is added, and only then can it be
        // accepted by its id.
        MailManager.current.Clear();
        MailManager.current.AddLocalMail(id);
        MailManager.current.Accept(id);
    }
}
