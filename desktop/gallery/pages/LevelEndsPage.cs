using System.Collections.Generic;
using Match3;
using Popup;
using Velvet.Popups;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>The popups around a level, with a level that is nearly won behind them.</summary>
[GalleryPage(PageGroup.Popups, "Level ends", "icons/trophy")]
internal static class LevelEndsPage
{
    private const int Bonus = 170;

    public static SceneObject Build(GalleryStage _)
    {
        LevelEngines.Current = new NearlyWon();
        return new Openers("Level ends",
        [
            ("Start", () => Open(PopupType.PopupGameStart)),
            ("Goals", () => ((PopupGameMessageStart)Open(PopupType.PopupGameMessageStart)).MissioninfoSetting(LevelEngines.Current.Goals)),
            ("Out of moves", () => Open(PopupType.PopupGameOutOfMoves)),
            ("Give up", () => Open(PopupType.PopupGiveup)),
            ("Play again", () => Open(PopupType.PopupGameReplay)),
            ("Lost", () => Open(PopupType.PopupGameLose)),
            ("Complete", () => Open(PopupType.PopupGameComplete)),
            ("Won", () => ((PopupGameWin)Open(PopupType.PopupGameWin)).SetBonusCoin(Bonus)),
        ]);
    }

    private static PopupBase Open(PopupType type) => PopupSystem.GetOpenBuilder().SetType(type).Open()!;

    private sealed class NearlyWon : ILevelEngine
    {
        public IReadOnlyList<LevelGoal> Goals { get; } = [new("board/jelly-red", 4, 24), new("board/jelly-blue", 0, 18), new("board/ice-cage-3", 2, 12)];

        public void AddMoves(int count) { }
        public bool TakeHeadStart(HeadStartBoosterType type) => true;
    }
}
