using Velvet.Services;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Shows the player's friends as their list changes, and what can be done for each.</summary>
internal sealed class FriendList : Component
{
    /// <summary>
    /// One array serves both registering and unregistering, so the two cannot drift apart.
    /// </summary>
    private static readonly string[] Events = [UserModel.FRIEND_LIST_CHANGE_EVENT, UserModel.UpdateGiftSendEvent, UserModel.UpdateGiftAskedEvent];

    public required ScrollList List { get; init; }
    public required Action<string> Say { get; init; }

    protected override void OnCreate()
    {
        foreach (var told in Events) EventManager.RegisterEvent<UserModel>(told, Show);
        EventManager.RegisterEvent<JxJSONObject?>(GameServerHelper.VisitFinishedEvent, TellVisit);
        // The events tell of changes, so the first drawing has to be asked for here; a current
        // player must exist by now.
        Show(UserModel.Current!);
    }

    protected override void OnDestroyed()
    {
        foreach (var told in Events) EventManager.UnregisterEvent<UserModel>(told, Show);
        EventManager.UnregisterEvent<JxJSONObject?>(GameServerHelper.VisitFinishedEvent, TellVisit);
        GameServerHelper.Server = new GameServerStandIn();
    }

    private void Show(UserModel user)
    {
        foreach (var row in List.View.Content!.Children) World.Destroy(row.Owner);
        // With no friends the loop below adds nothing, and this caption is the sole row.
        if (user.sortedFriend.Length == 0) List.Add(new Caption("Nobody", TextLook.Heading, At(0, 0, 860, 160), "Nobody yet. Somebody writes every third day."));
        foreach (var friend in user.sortedFriend) List.Add(NewRow(friend));
    }

    /// <summary>
    /// The id must belong to a known Neighbour, who gives the picture; it also makes the text key,
    /// so "x1" reads neighbour.x1.door. Send and Ask are shut once the friend's flags are set,
    /// while Visit and Leave stay open. The buttons stand 154 and 88 apart, which leaves gaps of 8
    /// and 4.
    /// </summary>
    private SceneObject NewRow(FriendModel friend) => new Panel(friend.Id, "kit/row", At(0, 0, 900, 190))
    {
        new Icon("Head", Neighbour.Find(friend.Id)!.Picture, Pinned(Alignment.MiddleLeft, 20, 0, 160, 160)),
        new Caption("Name", TextLook.Heading, new RectTransform().Fill(200, 100, 330, 20), $"{friend.AutomaticName}, {friend.MaxLevel}", Alignment.MiddleLeft),
        new Caption("Door", TextLook.Words, new RectTransform().Fill(200, 16, 330, 90), Texts.Of($"neighbour.{friend.Id}.door"), Alignment.MiddleLeft),
        NewButton("Send", Tint.Green, -170, 44, friend.GiftSended, () => GameServerHelper.Instance!.CurrUserSendGift([friend.Id], Tell)),
        NewButton("Ask", Tint.Orange, -16, 44, friend.GiftAsked, () => GameServerHelper.Instance!.CurrUserAskGift([friend.Id], Tell)),
        NewButton("Visit", Tint.Blue, -170, -44, isDone: false, () => GameServerHelper.Instance!.CurrUserVisit(friend.Id)),
        NewButton("Leave", Tint.Red, -16, -44, isDone: false, () => Leave(friend)),
    };

    private static PushButton NewButton(string name, Tint tint, float x, float y, bool isDone, Action clicked) =>
        new(name, ButtonLook.Small(tint), Pinned(Alignment.MiddleRight, x, y, 146, 84)) { Text = name, CanBeUsed = !isDone, Clicked = { clicked } };

    /// <summary>Takes a friend off the list, and asks the server for all of it again.</summary>
    private static void Leave(FriendModel friend)
    {
        // Deletes before the list is asked for, so that the answer can already leave this friend
        // out.
        GameServerHelper.Instance!.DeleteFriend(friend);
        UserModel.Current!.ClearFriendModels();
        GameServerHelper.Instance.GetFriendListDelay(1);
    }

    /// <summary>
    /// Null stands for a visit that found no house; otherwise the uid picks the neighbour's text.
    /// </summary>
    private void TellVisit(JxJSONObject? house) =>
        Say(house is null ? "Nobody opens" : $"{house.GetString("name")} {Texts.Of($"neighbour.{house.GetString("uid")}.about")}");

    private void Tell(bool isDone)
    {
        Say(isDone ? "Done" : "The service does not answer");
        // The gift record is asked for again just after a success, so that the flags behind Send
        // and Ask can follow.
        if (isDone) GameServerHelper.Instance!.GetUserGiftRecord();
    }
}
