using Velvet.Desktop.Staging;
using Velvet.Services;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>The neighbours who have become friends, day after day. They write into the letter box; the service can fail or keep silent.</summary>
[GalleryPage(PageGroup.Outside, "Friends", "icons/envelope")]
internal static class FriendsPage
{
    /// <summary>
    /// The third button steps through these in order and then starts again.
    /// </summary>
    private static readonly StandInMood[] Moods = [StandInMood.Ready, StandInMood.LoadError, StandInMood.NotReady];

    public static SceneObject Build(GalleryStage stage)
    {
        var lives = TrialPlayer.Begin().stamina;
        // The next life begins to come back only now.
        (lives.count, lives.lastTimeAdded) = (1, DateTimeUtility.ToText(DateTimeUtility.GetNow()));
        GameConfig.Instance!.LoadAtOnce();
        var user = TrialPlayer.BeginOnHill();
        // Friends and letters of an earlier visit are cleared, so that the page starts empty.
        user.ClearFriendModels();
        MailManager.current.Clear();
        var service = new GameServerStandIn { IsForgetful = true };
        // Set before the panels and the FriendList are added, so that their requests go to this
        // service.
        GameServerHelper.Server = service;
        PanelsPage.AddPanelsTo(stage);
        var list = new ScrollList("Friends", At(0, 130, 960, 1180), spacing: 16);
        stage.Things.Add(new FriendList { List = list, Say = stage.Say });
        return new SceneObject("Friends page", new RectTransform().Fill())
        {
            new Panel("Card", "kit/card", At(0, 130, 1000, 1240)),
            list,
            Button("Next day", Tint.Green, -330, -570, _ =>
            {
                // The day goes forward before the two requests, so that both are answered for the
                // new day.
                service.DaysAhead++;
                MailManager.current.RequestMailList(questAll: true);
                GameServerHelper.Instance!.GetFriendList();
            }),
            Button("Post", Tint.Pink, 0, -570, static _ => MailManager.ShowMailBoxUI()),
            Button("Ready", Tint.Grey, 330, -570, button =>
            {
                // After NotReady, at index 2, comes (2 + 1) % 3 = 0, which is Ready. A mood not
                // listed gives -1 and so leads to Ready too.
                service.Mood = Moods[(Array.IndexOf(Moods, service.Mood) + 1) % Moods.Length];
                button.Text = $"{service.Mood}";
            }),
        };
    }

    private static PushButton Button(string name, Tint tint, float x, float y, Action<PushButton> clicked)
    {
        var button = new PushButton(name, ButtonLook.Small(tint), At(x, y, 310, 112)) { Text = name };
        // The button is handed to its own handler, which lets the third one rename itself after
        // the mood.
        button.Clicked.Add(() => clicked(button));
        return button;
    }
}
