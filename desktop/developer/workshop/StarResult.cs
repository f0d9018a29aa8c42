/*
 * Opens a result popup with fixed sample values in a scene of its own. Open registers the scene
 * the first time and loads it; Build then puts a guest, a game and the popup into it and loads the
 * truck table. Begin, which rides on the popup, opens it on the first frame, and the popup gets
 * Workshop.Open as its way back.
 */
using Velvet.BoardCore;
using Velvet.Developer;

namespace Velvet.Desktop.Developer;

/// <summary>The result of a stage that a guest has won, with three stars and a new truck.</summary>
internal static class StarResult
{
    private const string SceneName = "workshop star result";
    private const int Stage = 100;

    public static void Open()
    {
        if (!Scenes.Names.Contains(SceneName)) Scenes.Register(SceneName, Build);
        Scenes.Load(SceneName);
    }

    private static void Build()
    {
        SceneSetup.AddCamera(new());
        var guest = new GuestOfPage(Stage);
        var game = new GameManager { FirstState = GAMESTATE.Main };
        _ = new SceneObject("Game") { guest, game, new Popup_Manager() };
        game.m_GameData.LoadData_PlayerPrefs();
        TableDataManager.Instance.Load_FoodTruck();
        var popup = GameResultPop.New();
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, Distance = 50, SortingOrder = -1 }).Add(popup.Owner);
        popup.Owner.Add(new Begin { Popup = popup });
    }

    private sealed class Begin : Component
    {
        public required GameResultPop Popup { get; init; }

        protected override void OnFirstFrame()
        {
            // Takes the last row in table order with an openlevel of 99 or less: a row at exactly
            // 100 is passed over.
            var truck = TableDataManager.Instance.m_Foodtruck.FindLast(static row => row.openlevel < Stage);
            Popup.Open(new(Stage, Stars: 3, StarsBefore: 1, Score: 48250, BestScore: 36900, Gold: [10, 20, 40], truck), Workshop.Open);
        }
    }
}
