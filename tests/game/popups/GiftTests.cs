/*
 * Plays the opening of a gift step by step and checks the order in which its contents come out,
 * then checks that awards survive being written to JSON and read back. The constructor builds the
 * scene the view needs: camera, pools, user, canvas and the panel manager that shows it. It also
 * subscribes to the closing event, whose entries in the shared list end the stepping loop.
 */
using MySkel;
using Velvet.Assets;
using Velvet.Popups;
using Velvet.Sessions;
using Velvet.Skeletons;
using Velvet.Tests.App;

namespace Velvet.Tests.Popups;

public sealed class GiftTests : SaveTest
{
    private readonly List<RewardBoxSourceType> closed = [];

    public GiftTests()
    {
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GameManager_N.Instance!.InitUser();
        var canvas = new Canvas { Place = CanvasPlace.BeforeCamera };
        _ = new SceneObject("UI", new RectTransform()) { canvas, new UserInfoBar("Player") };
        UIManager_N.Instance!.SetCanvas(canvas);
        canvas.Owner.Add(new SceneObject("Panels", new RectTransform()) { new PopupPanelManager() });
        EventManager.RegisterEvent<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, closed.Add);
    }

    [Theory]
    [InlineData("RewardBox/Gift", true)]
    [InlineData("RewardBox/BonusGift", true)] // it flies in
    [InlineData("RewardBox/Gift", false)] // its opening does not say when things come out
    public void WhatIsInAGiftComesInBatchesAndEachTouchLeadsToTheNext(string box, bool tellsMoment)
    {
        // Six awards make three batches: star, two diamonds and energy come together, though
        // listed in another order, then each skin comes alone.
        string[] awards = ["Star-None-5", "Diamond-None-100", "Diamond-None-20", "Skin-Sofa_1-1", "Energy-None-2", "Skin-Sofa_2-1"];
        var opening = Resources.Load<SkeletonDataAsset>("Effects/Skel/GiftBox")!.GetSkeletonData(false)!.FindAnimation("shou")!;
        // The copy has to be taken before Fill, which clears the very list it refills; the lazy
        // filter then reads from this array and not from the emptied list.
        var whole = opening.timelines.ToArray();
        if (!tellsMoment) Fill(opening.timelines, whole.Where(static timeline => timeline is not EventTimeline));
        var seen = new List<string>();
        try
        {
            PopupPanelManager.Show<OpenGiftView>(new OpenGiftView.Data([.. awards.Select(static code => new SystemAwardItem(code, TrackGotSource.none))], box));
            Steps(30);
            var view = World.All<OpenGiftView>().Single();
            // The limit of 800 steps makes a view that does not close fail at the assertions
            // instead of running on.
            for (var i = 0; i < 800 && closed.Count == 0; i++)
            {
                // Touches before everything has come out do nothing.
                if (view.continueView.Active)
                    seen.Add(string.Join(
                        ' ',
                        view.itemsHolder.Owner.GetAllBelow<SystemAwardItemView>()
                            .Where(static item => item.Owner.Active).Select(static item => $"{item._awardItem!.type}")));
                // Called for its effect as a touch on each step, after the batch has been noted,
                // because the touch may already lead to the next one.
                view.CanEscape();
                Steps(1);
            }
        }
        finally
        {
            // Puts the event timelines back into the loaded animation even when a step throws.
            Fill(opening.timelines, whole);
        }
        Assert.Equal(["Energy Diamond Diamond Star", "Skin", "Skin"], seen);
        Assert.Single(closed);
        Assert.Empty(World.All<RewardBoxConfig>());
    }

    [Fact]
    public void ARewardSurvivesItsRecordAndCountsWithItsKind()
    {
        SystemAwardItem[] given = [new("Prop-Cross-2", TrackGotSource.DailyBonus), new("Prop-Spoon-3", TrackGotSource.MailJx), new("Skin-Sofa_2-1", TrackGotSource.IAP)];
        var read = given.Select(static item => SystemAwardItem.FromJson(item.SerializeToJson())).ToList();
        Assert.Equal(given.Select(static item => $"{item} {item.trackSource}"), read.Select(static item => $"{item} {item.trackSource}"));
        // Asking for Cross counts 2, and asking for the whole kind counts 2 + 3 = 5; the skin is
        // of another kind and adds nothing.
        Assert.Equal((2, 5), (SystemAwardItem.GetAwardNum(read, SysteItemType.Prop, PropsType.Cross), SystemAwardItem.GetAwardNum(read, SysteItemType.Prop)));
    }

    private static void Fill(ExposedList<Timeline> list, IEnumerable<Timeline> timelines)
    {
        list.Clear();
        foreach (var timeline in timelines) list.Add(timeline);
    }
}
