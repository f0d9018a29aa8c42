using Velvet.HomeMap;
using Velvet.Services;

namespace Velvet.Extras;

/// <summary>Lessons of the map that begin when they are called. Each opens what it tells of, and its steps do something there when it begins and when it ends.</summary>
public static class CalledLessons
{
    private const string Tree = "BedroomWishtree", Sofa = "LivingRoomSofa", Film = "Free coins";
    private const int Gift = 250;

    /// <summary>Brings a letter into sight and points at it. The box closes afterwards.</summary>
    public static void TellOfPost(string letter)
    {
        WhenShown("MailBox", () => Teach(
            About(letter, 21, "Post", "map.lesson.post", height: 80),
            [new ProjectZelUIMailBoxEntryAnimEvent { show = true }, new ProjectSetMailBoxActiveItemEvent { id = letter }],
            [new ProjectCloseMailBoxEvent()],
            new TutorialedObj()));
        MailManager.ShowMailBoxUI();
    }

    /// <summary>Brings a look into sight. The choice ends with the lesson.</summary>
    public static void TellOfLooks(int look)
    {
        WhenShown(nameof(SkinCustomizePanel), () => Teach(
            About("Strip", 22, "Choice", "map.lesson.look", height: 700),
            [new ProjectSkinCustomizePanelMoveToSkinEvent { skinIndex = look }],
            [new ProjectSkinCustomizePanelCloseEvent()]));
        SkinCustomizePanel.Current?.Show(Sofa, allowCancel: true, SkinCustomizePanelEntry.LongPress);
    }

    /// <summary>The tree is lit with its ribbons.</summary>
    public static void TellOfTree()
    {
        if (MapScreen.Current?.Find(Tree)?.Owner is not { } tree || World.First<MapWishingTreeItem>() is not { } ribbons) return;
        if (tree.Get<TutorialedObjWishingTree>() is null)
        {
            var group = new SortingGroup { SortingOrder = MapPlaces.Of(Tree)!.Order + 1 };
            ribbons.Owner.Add(group);
            World.DestroyNow(tree.Get<TutorialedObj>());
            tree.Add(new TutorialedObjWishingTree { groups = [group] });
        }
        Teach(About(Tree, 23, "Ribbons", "map.lesson.tree", height: 1040), [new ProjectFakeVisitEvent { skinKey = $"{Tree}_1" }], []);
    }

    /// <summary>The advert is only shown: it cannot be touched yet.</summary>
    public static void TellOfFilm()
    {
        WhenShown(nameof(AddStarBox), static () => Teach(
            About(Film, 24, "Film", "map.lesson.film", height: 80), [], [], new FadeGroup(), new TutorialedObjTaskAds()));
        PopupPanelManager.Show<AddStarBox>();
    }

    /// <summary>Ends with a present.</summary>
    public static void GiveCoins() => Teach(
        About("Gold", 25, "Coins", "map.lesson.coins", height: 1040),
        [],
        [new ProjectUserModelAddCashEvent { num = Gift, source = TrackGotSource.Guide }],
        new TutorialedObj());

    private static MapLesson About(string target, int number, string name, [NamesText] string text, float height) =>
        new(number, name, text, new(TutorialManagerTiggerEventType.None, "")) { Target = target, Points = target, Height = height };

    /// <param name="lesson">What is said, and of what.</param>
    /// <param name="first">What happens when it begins.</param>
    /// <param name="last">What happens at its end.</param>
    /// <param name="lifts">How its target is lifted, unless that knows it already.</param>
    private static void Teach(MapLesson lesson, ProjectBaseEvent[] first, ProjectBaseEvent[] last, params Component[] lifts)
    {
        if (MapScreen.Current is not { } map || TutorialManager_N.Current is not { TutorialN: null }) return;
        var item = lesson.Build();
        foreach (var (name, steps) in new[] { (Tutorial_N.StartProjectEvents, first), (Tutorial_N.FinishProjectEvents, last) })
        {
            var holder = new SceneObject(name);
            foreach (var step in steps) holder.Add(step);
            item.Add(holder);
        }
        if (World.Find(lesson.Target) is { } target && target.Get<TutorialedObj>() is null)
            foreach (var part in lifts) target.Add(part);
        map.Screen.Add(item);
        item.Get<Tutorial_N>()!.Play();
    }

    /// <summary>Acts once, as soon as a panel stands.</summary>
    private static void WhenShown(string panel, Action act)
    {
        EventManager.RegisterEvent<string>(PopupPanel.ShowFinishedEvent, Hear);

        void Hear(string shown)
        {
            if (shown != panel) return;
            EventManager.UnregisterEvent<string>(PopupPanel.ShowFinishedEvent, Hear);
            act();
        }
    }
}
