/*
 * Builds the house map at an early state and offers a caller for each thing that would otherwise
 * happen by itself. Build makes the map first, since the actions find people, rooms and eggs
 * through the current instances of the scene. Speaking, knocking and finishing rooms go round
 * their lists, one step at each call.
 */
using Velvet.Desktop.Running;
using Velvet.HomeMap;

namespace Velvet.Desktop.Gallery;

/// <summary>The house on the hill after its first tasks, with everybody who lives there by then. Whatever else comes by itself can be called.</summary>
[GalleryPage(PageGroup.Screens, "Hill life", "icons/smile")]
internal static class HillLifePage
{
    private const int Tasks = 10;

    private static readonly (string Name, Action Act)[] Acts =
    [
        ("talk", static () => Closeup.Current?.ShowById("EntranceOpenDoor-s1")),
        ("say", static () => Speak()),
        ("cheer", static () => EventManager.ExecuteEvent(MapScreen.ThingsBuiltEvent, "T_LivingRoomChooseSofa")),
        ("customer", static () => IcecreamCar.instance?.ComeACustomer()),
        ("eggs", static () => HideEggs()),
        ("visit", static () => Visit()),
        ("name", static () => PopupPanelManager.Show<InputNameBox>("C4")),
        ("people", static () => PopupPanelManager.Show<CharacterScreen>()),
        ("knock", static () => KnockAtNext()),
        ("room done", static () => FinishRoom()),
    ];

    /// <summary>
    /// These only count up and are taken modulo the length of the list at each call. With three
    /// people, said gives 0, 1, 2 and then 0 again. Being static, they go on counting when the page
    /// is built again.
    /// </summary>
    private static int knocks, said, finished;

    public static void Build()
    {
        MapScene.Build(Tasks, MapType.House);
        Callers.Show(Acts, inRow: 5);
    }

    /// <summary>Everybody in turn.</summary>
    private static void Speak()
    {
        // Asks for at least one person, which also keeps the modulo below from dividing by zero.
        if (MapPeople.Current is not { All: { Count: > 0 } all } people) return;
        // Ends a talk that is still going on before the next person begins.
        people.Talks.Stop();
        people.Talks.Chat(all[said++ % all.Count], "");
    }

    /// <summary>All little scenes of the house in turn.</summary>
    private static void KnockAtNext()
    {
        // Keeps only answers whose object is on the map now, because Play needs that object.
        var answers = ClickFeedbackConfig.Current.All.Where(static answer => MapScreen.Current?.Find(answer.objId) is not null).ToList();
        var answer = answers[knocks++ % answers.Count];
        Knock.All[answer.RandomCutsceneId()].Play(MapScreen.Current!.Find(answer.objId)!);
    }

    /// <summary>All rooms of the house in turn.</summary>
    private static void FinishRoom()
    {
        if (MapScreen.Current is not { } map) return;
        var rooms = AreaConfig.Current.items.FindAll(static room => room.MapType == nameof(MapType.House));
        // The buttons stay hidden until the box calls back, so the callback must remain the one
        // that shows them again.
        map.ShowHud(false);
        map.StartRoutine(RoomCompeleteBox.Open(rooms[finished++ % rooms.Count].id, () => map.ShowHud(true)));
    }

    private static void HideEggs()
    {
        MapEggManager.instance?.Refresh();
        MapEggManager.instance?.ShowEggs();
    }

    private static void Visit()
    {
        var model = UserModel.Current!.GetDataModel<WishingTreeModel>()!;
        // The sum and the growth must agree: with 6 visits known, the message says 10 visits, 4 of
        // them added.
        var visits = model.GetVisitsNum(WishingTreeModel.WishTreeType.House) + 4;
        model.GetVisitsInfoResult(JxJSON.Deserialize($$"""{"visitsInfo":[{"type":1,"visits":{{visits}},"visitsAdd":4}]}""")!);
    }
}
