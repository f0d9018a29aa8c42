using System.Globalization;
using Popup;

namespace Velvet.HomeMap;

/// <summary>Seven eggs hide on the hill from Monday to Wednesday of every second week. Each is worth coins, and all of them a spoon too.</summary>
public sealed class EggHunt : Component
{
    private const string HuntKey = "EggHunt.Week", HintKey = "EggHunt.LastFind";
    private const int CoinsForAnEgg = 50, CoinsForAll = 500;
    private const int Eggs = 7;
    private const int NoHunt = -1;

    private static readonly DateTime FirstWeek = new(2024, 1, 1);

    /// <summary>The hunt whose eggs were paid last.</summary>
    private static readonly TimedPart<PlayerData> Hunt = new(nameof(PlayerData.eggHunt), nameof(PlayerData.paidEggs), nameof(PlayerData.eggPlaces))
    {
        Kind = TimeKind.Day,
        Own = static player => player.eggTime,
        Time = static player => player.paidEggs == 0 ? default : Lasting.Since(DateTimeUtility.ToText(FirstWeek.AddDays(7 * player.eggHunt)), 3 * Lasting.Day),
    };

    /// <summary>Nothing lay over the map a second ago, not even a lesson. The hunt speaks only after a whole second of rest: by then all greetings have come.</summary>
    private bool hasRest;

    public required MapEggManager Manager { get; init; }

    private int Found => Manager.CurrentEggPoints.Values.Count(static waits => !waits);

    /// <summary>The number of the week whose eggs are hidden now; none on other days.</summary>
    public static int? HuntAt(DateTime now)
    {
        var week = (int)((now.Date - FirstWeek).TotalDays / 7);
        return week % 2 == 0 && now.DayOfWeek is DayOfWeek.Monday or DayOfWeek.Tuesday or DayOfWeek.Wednesday ? week : null;
    }

    public static void AddTo(SceneObject ground)
    {
        var manager = new MapEggManager();
        var points = new SceneObject("Eggs") { manager };
        foreach (var place in EggPlace.All) points.Add(NewPoint(place));
        ground.Add(points);
        ground.Add(new SceneObject("Egg hunt") { new EggHunt { Manager = manager } });
    }

    protected override void OnFirstFrame()
    {
        EventManager.RegisterEvent<Vector3, string>(MapEggManager.FoundAnEggInMapEvent, OnFound);
        foreach (var point in Manager.EggPoints) EventTriggerListener.Get(point).onClick += _ => Manager.HitEgg(Pointer.Position);
        Manager.CanHide = CanHide;
        Manager.LeaveTakenPlaces();
        CallRepeatedly(Follow, 1);
        Follow();
    }

    protected override void OnDestroyed() => EventManager.UnregisterEvent<Vector3, string>(MapEggManager.FoundAnEggInMapEvent, OnFound);

    private bool CanHide(SceneObject point) =>
        UserModel.Current is not { } user || MapScreen.Current is not { } map || EggPlace.All[Manager.EggPoints.IndexOf(point)].IsClear(user, map);

    /// <summary>Begins and ends the hunt, and lets the hen help a player who has found nothing for a day.</summary>
    private void Follow()
    {
        if (UserModel.Current is not { } user || AreaConfig.Current.GetItem("Entrance")?.IsFinished(user) != true) return;
        var (known, now, hadRest) = (Preferences.GetInt(HuntKey, NoHunt), TimeUtil.GetNow(), hasRest);
        var hunt = HuntAt(now);
        if (hunt == known) Manager.ShowEggs();
        hasRest = MapScreen.Current is not { IsAtRest: false } && TutorialManager_N.Current?.TutorialN == null;
        if (!hasRest) return;
        Pay(user);
        if (!hadRest) return;
        if (hunt is not { } week) End(known);
        else if (week != known) Begin(week);
        else Help(DateOnly.FromDateTime(now).DayNumber);
    }

    private void Begin(int week)
    {
        // Only a wrong clock has ended it: the eggs hide where they did, and what was found stays found.
        var goesOn = PlayerData.current is { } player && Hunt.IsOn(player);
        if (goesOn) Manager.HideAt(PlayerData.current!.eggPlaces);
        else
        {
            // Where much is still to be built, eggs may hide where some waited last time.
            if (!Manager.HasRoom) Manager.Reset();
            Manager.Refresh();
        }
        Preferences.SetInt(HuntKey, week);
        Preferences.SetInt(HintKey, DateOnly.FromDateTime(TimeUtil.GetNow()).DayNumber);
        Manager.ShowEggs();
        if (!goesOn) Tell(Texts.Of("egg.start"));
    }

    private void Help(int today)
    {
        if (!Manager.CurrentEggPoints.Values.Contains(true) || Preferences.GetInt(HintKey, today) == today) return;
        Preferences.SetInt(HintKey, today);
        Tell(Texts.Of("egg.hint"));
    }

    /// <summary>The places stay known, so that the next eggs hide elsewhere.</summary>
    private void End(int known)
    {
        if (known == NoHunt) return;
        Preferences.SetInt(HuntKey, NoHunt);
        Manager.HideEggs();
        if (Manager.CurrentEggPoints.Values.Contains(true)) Tell(Texts.Of("egg.end"));
    }

    private void OnFound(Vector3 screenPlace, string place)
    {
        if (UserModel.Current is not { } user) return;
        var found = Found;
        Pay(user);
        Preferences.SetInt(HintKey, DateOnly.FromDateTime(TimeUtil.GetNow()).DayNumber);
        HopOut(EggPlace.All.First(egg => egg.Name.EndsWith(place, StringComparison.Ordinal)));
        Sounds.Play("bubble");
        SoundManager_N.Instance?.GainCoins();
        Tell(found == Eggs
            ? $"{Texts.Of("egg.done")}\n{Texts.Of("collector.coins", CoinsForAnEgg + CoinsForAll)}, {Texts.Of("grid.prop.name.Spoon")} +1"
            : $"{Texts.Of("egg.found." + place)}\n{Texts.Of("egg.count", found.ToString(CultureInfo.CurrentCulture))}");
    }

    /// <summary>
    /// Each egg is paid once. What was found is stored by then, so eggs are paid later when the game ended in between.
    /// </summary>
    private void Pay(UserModel user)
    {
        var hunt = Preferences.GetInt(HuntKey, NoHunt);
        if (PlayerData.current is not { } player || Found == 0 || hunt == NoHunt) return;
        // A hunt that a wrong clock has brought under another number goes on, and so does the count of its paid eggs.
        if (player.eggHunt != hunt && !Hunt.IsOn(player))
        {
            Hunt.SetAside(player);
            (player.eggHunt, player.paidEggs) = (hunt, 0);
        }
        // Older games may have paid the last egg without its spoon.
        var (paid, lacksSpoon) = (player.paidEggs, Found == Eggs && (player.paidEggs < Eggs || user.SpoonOfHunt < player.eggHunt));
        if (Found <= paid && !lacksSpoon) return;
        if (Found > paid) user.AddCash((Found - paid) * CoinsForAnEgg + (Found == Eggs ? CoinsForAll : 0), TrackGotSource.EventEasterDayActivity);
        if (lacksSpoon) user.AddProp(PropsType.Spoon, 1, TrackGotSource.EventEasterDayActivity);
        (player.paidEggs, player.eggPlaces, user.SpoonOfHunt) = (Found, Preferences.GetText(MapEggManager.prefsKey), Math.Max(user.SpoonOfHunt, lacksSpoon ? player.eggHunt : 0));
        PlayerFiles.Save();
    }

    /// <summary>The egg shows itself once more.</summary>
    private void HopOut(EggPlace egg)
    {
        var item = MapFigure.Place(MapFigure.New(egg.Egg, "found", loop: false), "Found egg", MapEffects.AboveThings, MapPlaces.Local(egg.X, egg.Y), egg.Size);
        Owner.Add(item);
        Tween.Scale(item.Transform, item.Transform.LocalScale * 2, 0.5f).Ease(Ease.OutBack);
        World.Destroy(item, 0.9f);
    }

    private void Tell(string text)
    {
        PopupUtility.OpenPopupLiteMessage(text);
        // The words go as soon as the player opens something.
        ExecuteUtility.ExecuteWithCondition(this, static () => Attention.IsElsewhere || !PopupUtility.IsTelling, PopupUtility.ForceClosePopupLiteMessage);
    }

    private static SceneObject NewPoint(EggPlace place)
    {
        var (egg, cover) = (MapFigure.New(place.Egg, "idle"), MapFigure.New(place.Cover, "idle"));
        var foot = MapPlaces.Local(place.X, place.Y);
        var shown = MapFigure.Place(egg, "Egg", place.Order, default, place.Size);
        shown.Transform.LocalAngles = new(0, 0, -place.Tilt);
        return new(place.Name, new Transform { LocalPosition = foot })
        {
            shown,
            MapFigure.Place(cover, "Cover", place.CoverOrder, MapPlaces.Local(place.CoverX, place.CoverY) - foot, place.CoverSize),
            new SceneObject("Collider", new Transform { LocalPosition = new(0, 0, -9) })
            {
                new BoxCollider { Size = EggPlace.Touch.Size / MapPlaces.PixelsPerUnit, Offset = EggPlace.Touch.Center / MapPlaces.PixelsPerUnit },
            },
        };
    }
}
