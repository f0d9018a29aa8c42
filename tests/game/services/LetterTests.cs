using Velvet.Assets;
using Velvet.HomeMap;
using Velvet.Services;
using Velvet.Sessions;
using Velvet.Tests.Map;

namespace Velvet.Tests.Services;

/// <summary>The letter box, and the neighbours who write into it.</summary>
public sealed class LetterTests : MapTest
{
    private const string LetterBox = "T_EntranceGreetVisitor";

    private static MailManager Box => MailManager.current;
    private static GameServerStandIn Service => (GameServerStandIn)GameServerHelper.Server;

    /// <summary>
    /// The first bar ends the title, and double bars part the pages, which are kept with single
    /// bars and without the line break at their end. "Hello|||Body||Team" leaves "||Body||Team"
    /// after the title, so its first page is empty. Text without a bar has no title.
    /// </summary>
    [Theory]
    [InlineData("Hello|Dear friend||Body\n||Team", "Hello", "Dear friend|Body|Team")]
    [InlineData("Hello|||Body||Team", "Hello", "|Body|Team")]
    [InlineData("Only words", "", "Only words")]
    public void AServersTextIsCutIntoTitleAndPages(string text, string title, string content)
    {
        Prepare();
        var entry = JxJSONObject.CreateDict();
        (entry["id"], entry["newContent"]) = ("a", text);
        var letter = MailData.CreateMailFromServer(entry);
        Assert.Equal((title, content), (letter.title, letter.content));
    }

    [Fact]
    public void ALetterComesWithItsTaskAndPaysOnceHoweverOftenItIsSent()
    {
        Meet();
        var coins = User.Cash;
        var bar = new CurrencyBar("Currencies");
        _ = new SceneObject("Home", new RectTransform()) { new Canvas(), bar };
        Steps(1);
        Assert.Equal("L01", Assert.Single(Box.MailDatas).ID);
        Box.Claim(Box.MailDatas[0]);
        // No steps lie between the claim and this check, so the bar on the screen has to follow
        // the player's coins at once.
        Assert.Equal((coins + 200, coins + 200, 0), (User.Cash, bar.View.coinButton.Number.Value, Box.MailDatas.Count));

        var sent = JxJSON.Deserialize("""{"mailList": [{"id": "a", "type": 0, "newContent": "A|B", "attachment": "Prop-Spoon-2"}]}""")!;
        var spoons = User.GetProp(PropsType.Spoon, correct: true);
        for (var time = 0; time < 2; time++)
        {
            Receive(sent);
            // In the second round the letter may be missing, because its id was claimed already.
            // Either way the spoons may grow by 2 and not by 4.
            if (Box.GetMailData("a") is { } letter) Box.Claim(letter);
        }
        GameManager_N.Instance!.SaveData();
        // After the restart, what was claimed has to come from the saved data, so the same letter
        // sent a third time must still pay nothing.
        Restart();
        Model.Instance.Load();
        Prepare();
        Receive(sent);
        Assert.Equal((spoons + 2, coins + 200, 0), (User.GetProp(PropsType.Spoon, correct: true), User.Cash, Box.MailDatas.Count));
    }

    [Fact]
    public void ALetterWithALookThatWasBoughtMeanwhileShowsTheCoinsThatItBrings()
    {
        Meet();
        Box.Clear();
        Receive(JxJSON.Deserialize("""{"mailList": [{"id": "a", "type": 0, "newContent": "A|B", "attachment": "Skin-EntranceDoor_3-1"}]}""")!);
        Assert.Equal("Skin-EntranceDoor_3-1", Box.MailDatas[0].systemAwardItem!.Code);
        User.GetSkin("EntranceDoor_3", TrackGotSource.Edit, newSkin: false);
        // The same letter is read twice and only the skin was gained in between, so the attachment
        // depends on what the player owns when it is read.
        Assert.Equal("Diamond-None-1200", Box.MailDatas[0].systemAwardItem!.Code);
    }

    [Fact]
    public void ADamagedLetterCostsOnlyItself()
    {
        Meet();
        Box.Clear();
        // An unknown type, a missing id and a sendTime in words each cost their letter. The last
        // one has no sendTime at all and is still taken.
        Receive(JxJSON.Deserialize("""{"mailList": [{"id": "a", "type": 9}, {"type": 2}, {"id": "b", "sendTime": "soon"}, {"id": "c", "type": 2}]}""")!);
        Assert.Equal("c", Assert.Single(Box.MailDatas).ID);
    }

    [Fact]
    public void AllIsAcceptedAsFarAsThereIsRoomForLives()
    {
        Meet();
        Box.Clear();
        // Leaves room for exactly one life.
        User.EnergyStatus.Energy = EnergyStatus.MaxEnergy - 1;
        // Each pair is a type and a sendTime, and its position becomes the id. Type 2 brings a
        // life, type 3 asks for one.
        Box.AddMails(new[] { (2, 5), (3, 9), (2, 5), (3, 1), (2, 2) }.Select(static (letter, i) =>
            MailData.CreateMailFromJson(JxJSON.Deserialize($$"""{"id": "{{i}}", "type": {{letter.Item1}}, "sendTime": {{letter.Item2}}}""")!)));
        // The latest sendTime comes first, here 9, 5, 5, 2, 1, and letters of the same time keep
        // the order in which they were added.
        Assert.Equal(["1", "0", "2", "4", "3"], Box.MailDatas.Select(static mail => mail.ID));
        Box.AcceptAll(MailBoxUI.TabType.All);
        // Letter 0 fills the last place for a life, so 2 and 4 have to wait. Letters 1 and 3 ask
        // for a life, need no room and are gone.
        Assert.Equal(["2", "4"], Box.MailDatas.Select(static mail => mail.ID));
        Assert.True(User.EnergyStatus.IsFull);
        Assert.NotNull(Await(static () => World.First<Alert>()));
    }

    /// <summary>Touched twice a second where the first letter lies. Nobody means to send a life by that.</summary>
    [Fact]
    public void OneLifeAfterAnotherIsAcceptedAtTheSamePlace()
    {
        const int Letters = 4;
        Meet();
        Box.Clear();
        User.EnergyStatus.Energy = 0;
        // The four letters with lives get the times 9 to 6, and the one that asks for a life gets
        // 5. It therefore lies last and moves up to the touched place once the others are gone.
        Box.AddMails(Enumerable.Range(0, Letters + 1).Select(static id =>
            MailData.CreateMailFromJson(JxJSON.Deserialize($$"""{"id": "{{id}}", "type": {{(id < Letters ? 2 : 3)}}, "sendTime": {{9 - id}}}""")!)));
        MailManager.ShowMailBoxUI();
        // The place is measured further down, so the box must have finished opening, or the taps
        // would miss the button.
        Await(static () => MailBoxUI.current is { } open && !open.IsShowingOrHiding() ? open : null);
        Steps(60);
        var first = World.All<MailItemInfo>().First(static row => row.mailId == Box.MailDatas[0].ID);
        var place = ScreenPlace.InPixels(first.BtnAccept.Rect).Center;
        // Five taps for four lives. The last tap lands where the asking letter has moved to and
        // must not accept it.
        for (var touch = 0; touch <= Letters; touch++)
        {
            Tap(place);
            Steps(28);
        }
        Assert.Equal([$"{Letters}"], Box.MailDatas.Select(static mail => mail.ID));
    }

    /// <summary>Half a second after it was opened, its card still swings.</summary>
    [Fact]
    public void TheBoxIsLeftAsSoonAsItIsSeen()
    {
        Meet();
        MailManager.ShowMailBoxUI();
        // Waits until the box exists, but not until it has finished showing, so that the key comes
        // during the opening.
        Await(static () => MailBoxUI.current);
        Steps(30);
        Pointer.Push(new(InputKind.Key, Key: Key.Escape));
        Steps(60);
        Assert.Null(World.First<MailBoxUI>());
    }

    [Fact]
    public void ALetterWithALifeIsReadAtAnyTimeAndKeptWhileThereIsNoRoom()
    {
        Meet();
        Box.Clear();
        Receive(JxJSON.Deserialize("""{"mailList": [{"id": "a", "type": 0, "newContent": "A|B", "attachment": "Energy-0-1"}]}""")!);
        User.EnergyStatus.Energy = EnergyStatus.MaxEnergy;
        // With full lives Accept still opens the letter to be read. Claiming is what fails, and it
        // must leave both the letter in the box and the paper open.
        Box.Accept("a");
        var paper = Await(static () => World.First<MailLetterPaper>() is { } open && !open.IsShowingOrHiding() ? open : null);
        paper.OnClaim();
        Assert.NotNull(Await(static () => World.First<Alert>()));
        Assert.Equal((1, false), (Box.MailDatas.Count, paper.IsHiding()));
        // One life less makes room, and the paper that stayed open can be claimed without opening
        // the letter again.
        User.EnergyStatus.Energy--;
        paper.OnClaim();
        Assert.Equal((0, true), (Box.MailDatas.Count, User.EnergyStatus.IsFull));
    }

    /// <summary>One asks every third day, also while lives wait that aren't needed. From the first friend on lives are sent and asked for, until ten notes wait.</summary>
    [Fact]
    public void NeighboursBecomeFriendsOneAfterTheOther()
    {
        Meet();
        Box.Clear();
        // Three days for each neighbour, since one asks every third day.
        for (var day = 0; day < 3 * Neighbour.All.Length; day++)
        {
            NextDay();
            // Letters with lives are left lying, which shows that they don't hold up the next
            // request.
            foreach (var note in Box.GetMailListByType(MailBoxUI.TabType.All).Where(static note => note.mailType != MailData.EMailType.ReceiveLive)) Box.Claim(note);
            Steps(90);
        }
        Assert.Equal(Neighbour.All.Length, User.sortedFriend.Length);
        for (var day = 0; day < 10; day++) NextDay();
        Assert.Equal(10, Box.MailDatas.Count);
        Assert.All(Box.MailDatas, static mail => Assert.Contains(mail.mailType, new[] { MailData.EMailType.ReceiveLive, MailData.EMailType.AskForLive }));
    }

    [Fact]
    public void AnAnswerWaitsUntilTheServiceIsBack()
    {
        Meet();
        Box.Clear();
        NextDay();
        // Set before the claim, so that the answer to the neighbour can't be delivered and has to
        // be saved with the game.
        Service.Mood = StandInMood.LoadError;
        Box.Claim(Assert.Single(Box.MailDatas));
        Steps(60);
        GameManager_N.Instance!.SaveData();

        Restart();
        Model.Instance.Load();
        Prepare();
        Assert.Empty(User.sortedFriend);
        // Read for its effect: the helper comes into being, and during the steps it sends the
        // saved answer. Until then nobody is a friend.
        _ = GameServerHelper.Instance;
        Steps(30);
        GameServerHelper.Instance!.GetFriendList();
        Steps(5);
        Assert.Equal("Mila", Assert.Single(User.sortedFriend).Name);
    }

    /// <summary>With the copy of that file Mila is still a friend; without it she would like to be one.</summary>
    [Theory]
    [InlineData(false, new[] { MailData.EMailType.ReceiveLive, MailData.EMailType.AskForLive })]
    [InlineData(true, new[] { MailData.EMailType.FriendRequest })]
    public void NeighboursWriteAlsoWhenTheirFileIsLost(bool isCopyLost, MailData.EMailType[] letters)
    {
        Meet();
        Box.Clear();
        NextDay();
        Box.Claim(Assert.Single(Box.MailDatas));
        Steps(90);
        var file = Folders.PlayerData + "/neighbourhood.json";
        Files.WriteText(file, "{");
        if (isCopyLost) Files.Delete(SavedFiles.CopyOf(file));
        GameServerHelper.Server = new GameServerStandIn();
        NextDay();
        Assert.Equal(letters, Box.MailDatas.Select(static mail => mail.mailType));
    }

    private static void Meet()
    {
        // The order matters: the record has to be loaded before its level can be changed, and the
        // level is set before Prepare.
        Model.Instance.Load();
        PlayerData.current!.mainLevel = HomeScene.FirstLevelOfMap;
        Prepare();
        foreach (var id in TaskConfig.Current.items.Keys.Take(3)) User.GetTaskInfo(id).SetStatus(TaskStatus.Finish, triggerEvent: true);
        Begin();
        User.GetTaskInfo(LetterBox).SetStatus(TaskStatus.Finish, triggerEvent: true);
    }

    private static void NextDay()
    {
        // Counts from the clock as it stands, so repeated calls add up.
        WallClock.Set(WallClock.Now.AddDays(1));
        Box.RequestMailList(questAll: true);
        Steps(5);
    }

    /// <summary>
    /// Calls the callback by hand with a request that just names getMailList, so the letters are
    /// there without any steps.
    /// </summary>
    private static void Receive(JxJSONObject answer) =>
        Box.RequestCallBack(0, new(new() { cmd = GameServerRequestCmd.getMailList }, null), answer);
}
