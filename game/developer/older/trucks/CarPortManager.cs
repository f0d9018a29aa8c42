using System.Collections;
using System.Globalization;
using Popup;
using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>The trucks of the car port. Two equal ones become one of the next grade.</summary>
public sealed class CarPortManager : Component
{
    private const float FlashTime = 0.07f;
    private const string Key = "MyFoodTrucks";

    /// <summary>Grades of won trucks that have found no free place yet.</summary>
    private readonly Queue<int> waiting = [];
    private bool isFilled;

    /// <summary>Grades as a visitor finds them: the best one on the stand, then the places.</summary>
    private const string First = "6 3 2 4 0 2 1";

    /// <summary>A place, and the stage that opens it.</summary>
    public const int LockedPlace = 3, LockedUntil = 30;

    public static CarPortManager Instance { get; private set; } = null!;

    public List<CarPortTruck> m_MyFoodTruckList { get; } = [];
    public required CarPortTruck Best { get; init; }
    public required CursorManager Cursor { get; init; }

    /// <summary>The pictures of a flash, in their order.</summary>
    public required List<Icon> combinespr { get; init; }

    /// <summary>It brings gold with every won stage.</summary>
    public FoodTruckinfo? BestTruck
    {
        get
        {
            Fill();
            return Best.m_Item;
        }
    }

    private static bool HasOpened => new StageWay(GameManager.Instance.m_GameData).TotalnowStage + 1 >= LockedUntil;

    /// <summary>What shuts the locked place.</summary>
    public SceneObject? Lock { get; set; }

    /// <summary>Unlocks the locked place if its stage has been reached, and lets waiting trucks in.</summary>
    public void Enter()
    {
        Fill();
        if (Lock != null) Lock.Active = !HasOpened;
        LetIn();
    }

    /// <summary>A won truck takes a free place, or waits for one.</summary>
    public void AddFoodTruck(int grade)
    {
        Fill();
        waiting.Enqueue(grade);
        LetIn();
        Save();
    }

    public void Carry(CarPortTruck truck)
    {
        Cursor.Set(truck.m_sprIcon.Image.Sprite!);
        foreach (var other in m_MyFoodTruckList) other.Glow.Color = Color.White.WithA(Fit(truck, other) ? 1 : 0);
    }

    /// <summary>Let go over an equal truck, both become a better one; anywhere else it rolls back.</summary>
    public void CursorReleas(CarPortTruck carried)
    {
        gemRound.SoundManager.PlayEffect("button_click", false, 1);
        var below = Cursor.m_truckindex;
        CursorTruckDrop();
        if (below >= 0 && Fit(carried, m_MyFoodTruckList[below])) FoodTruckCombine(carried, m_MyFoodTruckList[below]);
    }

    /// <summary>What is carried rolls back to its place.</summary>
    public void CursorTruckDrop()
    {
        var place = Cursor.Transform.Position;
        ClearCursor();
        m_MyFoodTruckList.Find(static truck => truck.m_isFoodTruckMove)?.PutDown(place);
    }

    /// <summary>Two trucks side by side, and then the settings.</summary>
    public void tutorialturcksetting()
    {
        (m_MyFoodTruckList[0].Transform.LocalPosition, m_MyFoodTruckList[1].Transform.LocalPosition) = (new(-100, 0, 0), new(100, 0, 0));
        CallLater(static () => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSetting).Open(), 0.5f);
    }

    public void FoodTruckCombine(CarPortTruck carried, CarPortTruck equal)
    {
        equal.SetInfo(Find(equal.m_Item!.grade + 1));
        carried.SetInfo(null);
        LetIn();
        if (equal.m_Item!.grade > (Best.m_Item?.grade ?? 0)) Best.SetInfo(equal.m_Item);
        Save();
        equal.Hop();
        Sounds.Play("level_up");
        StartRoutine(truckcombineeffect(equal.Transform.Position));
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnFirstFrame() => Fill();

    /// <summary>The map asks for trucks before anybody has seen the port.</summary>
    private void Fill()
    {
        if (isFilled) return;
        isFilled = true;
        var grades = SecurityPlayerPrefs.GetString(Key, First).Split(' ');
        foreach (var (truck, grade) in m_MyFoodTruckList.Prepend(Best).Zip(grades))
            truck.SetInfo(Find(GradeOf(grade)));
        foreach (var grade in grades.Skip(1 + m_MyFoodTruckList.Count)) waiting.Enqueue(GradeOf(grade));
    }

    protected override void OnDisabled()
    {
        StopAllRoutines();
        ClearCursor();
        foreach (var picture in combinespr) picture.Item.Active = false;
    }

    /// <summary>Nothing is carried, and no place waits for it.</summary>
    private void ClearCursor()
    {
        Cursor.Clear();
        foreach (var truck in m_MyFoodTruckList) truck.Glow.Color = Color.White.WithA(0);
    }

    private static FoodTruckinfo? Find(int grade) => TableDataManager.Instance.m_Foodtruck.Find(row => row.grade == grade);

    /// <summary>The best ones have nothing to become.</summary>
    private static bool Fit(CarPortTruck carried, CarPortTruck other) =>
        other != carried && other.m_Item is { } truck && truck == carried.m_Item && Find(truck.grade + 1) is not null;

    private void LetIn()
    {
        var hasOpened = HasOpened;
        foreach (var truck in m_MyFoodTruckList.Where((truck, place) => (hasOpened || place != LockedPlace) && truck.m_Item is null))
            if (waiting.TryDequeue(out var grade)) truck.SetInfo(Find(grade));
    }

    /// <summary>0, which no truck has, stands for a free place.</summary>
    private static int GradeOf(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var grade) ? grade : 0;

    private void Save() =>
        SecurityPlayerPrefs.SetString(Key, string.Join(' ', m_MyFoodTruckList.Prepend(Best).Select(static truck => truck.m_Item?.grade ?? 0).Concat(waiting)));

    private IEnumerator truckcombineeffect(Vector3 place)
    {
        foreach (var picture in combinespr)
        {
            picture.Rect.Position = place;
            picture.Item.Active = true;
            yield return Wait.Seconds(FlashTime);
            picture.Item.Active = false;
        }
    }
}
