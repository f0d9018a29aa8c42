using System.Collections.Generic;
using Velvet.Ui;
using VelvetEngine;
using gemRound;
using static VelvetEngine.RectTransform;

namespace Velvet.BoardCore;

/// <summary>Everything that a level stands on: the board with its managers, and the interface around it.</summary>
public static class BoardStage
{
    /// <summary>World units from the middle of the screen to the middle of the board.</summary>
    private const float BoardHeight = 0.28f;

    /// <summary>Half the height of the view, in world units: nine cells fill its width.</summary>
    public const float ViewSize = 6.17f;

    [Names<Sprite>]
    private static readonly string[] Boosters = ["icons/hammer", "icons/bomb", "icons/lightning"];

    /// <summary>The player's own level.</summary>
    public static void BuildScene()
    {
        SceneSetup.AddCamera(new() { Size = ViewSize });
        _ = new SceneObject("Backdrop", new Transform { LocalPosition = new(0, 0, 10) }) { new SpriteRenderer { Sprite = Resources.Picture("backgrounds/hills"), SortingOrder = -10 } };
        Build(0);
    }

    /// <summary>Sets a level up; 0 means the player's own, none waits for a stage.</summary>
    public static void Build(int? level = null)
    {
        var field = new SceneObject("GameField", new Transform { LocalPosition = new(-4 * MatchDefine.BoardWidth, 4 * MatchDefine.BoardHeight + BoardHeight, 0) });
        _ = new SceneObject("Board")
        {
            new ObjectPool(),
            new PanelManager { List_Panel = PanelTemplates.All },
            new ItemManager { List_Item = PieceTemplates.All },
            new AbilityManager(),
            new EffectManager(),
            new MissionManager(),
            new KanvuiTutorialManager(),
            new MatchManager { GameField = field, CellTemplate = Templates.Build(static () => new("Cell") { new Board() }) },
            new GameManager { Level = level },
            field,
        };
        BuildScreen();
    }

    private static void BuildScreen()
    {
        var moves = new CountingNumber();
        var (goals, sky) = (new RectTransform().Fill(), new RectTransform().Fill());
        List<BoosterCard> cards = [];
        var skip = new PushButton("Skip", ButtonLook.Large(Tint.Orange), Pinned(Alignment.LowerCenter, 0, 90, 360, 150)) { Key = "board.skip" };
        var screen = new SceneObject("UI", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 40 },
            new CanvasTouches(),
            new UI_ThreeMatch { Moves = moves, GoalRow = goals, Sky = sky },
            new UIGamePlay { Cards = cards, Skip = skip },
            new CurrencyBar("Currencies"),
            new Ui.Panel("Goals", "kit/card", Pinned(Alignment.UpperCenter, 60, -150, 894, 190)) { new SceneObject("Row", goals) },
            new Ui.Panel("Moves", "kit/card", Pinned(Alignment.UpperLeft, 20, -128, 232, 232))
            {
                new Caption("Name", TextLook.Words, Pinned(Alignment.UpperCenter, 0, -26, 200, 48)) { Key = "board.moves" },
                new SceneObject("Number", Pinned(Alignment.UpperCenter, 0, -56, 218, 150)) { (TextLook.Number with { Size = 110, Color = Palette.Berry }).NewLabel(), moves },
            },
        };
        for (var i = 0; i < Boosters.Length; i++)
        {
            var booster = (CashItem)i;
            var card = new BoosterCard(booster.ToString(), Boosters[i], Pinned(Alignment.LowerCenter, (i - 1) * 232, 106, 212, 236));
            card.Clicked.Add(() => UIGamePlay.Instance.Press(booster));
            cards.Add(card);
            screen.Add(card);
        }
        screen.Add(skip);
        screen.Add(new SceneObject("Sky", sky));
    }
}
