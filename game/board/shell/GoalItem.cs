using System.Collections.Generic;
using Velvet.Popups;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>The picture of each goal.</summary>
public static class GoalItem
{
    [Names<Sprite>]
    private static readonly Dictionary<MissionKind, string> Pictures = new()
    {
        [MissionKind.Red] = "board/jelly-red",
        [MissionKind.Yellow] = "board/jelly-yellow",
        [MissionKind.Green] = "board/jelly-green",
        [MissionKind.Blue] = "board/jelly-blue",
        [MissionKind.Purple] = "board/jelly-purple",
        [MissionKind.Orange] = "board/jelly-orange",
        [MissionKind.Donut] = "board/donut",
        [MissionKind.Spiral] = "board/spiral",
        [MissionKind.Bread] = "board/bread-3",
        [MissionKind.LollyCage] = "board/lolly-cage-3",
        [MissionKind.IceCage] = "board/ice-cage-3",
        [MissionKind.Cracker] = "board/cracker-red",
        [MissionKind.Bottle] = "board/bottle-cage-6",
        [MissionKind.S_Tree] = "board/gift-tree-3",
        [MissionKind.Line] = "board/line-x-red",
        [MissionKind.Line_Line] = "board/pair-line-line",
        [MissionKind.Cross] = "board/line-cross-green",
        [MissionKind.Cross_Line] = "board/pair-line-cross",
        [MissionKind.Cross_Cross] = "board/pair-cross-cross",
        [MissionKind.Bomb] = "board/bomb-blue",
        [MissionKind.Bomb_Line] = "board/pair-line-bomb",
        [MissionKind.Bomb_Cross] = "board/pair-cross-bomb",
        [MissionKind.Bomb_Bomb] = "board/pair-bomb-bomb",
        [MissionKind.Rainbow] = "board/rainbow",
        [MissionKind.Rainbow_Line] = "board/pair-line-rainbow",
        [MissionKind.Rainbow_Cross] = "board/pair-cross-rainbow",
        [MissionKind.Rainbow_Bomb] = "board/pair-bomb-rainbow",
        [MissionKind.Rainbow_Rainbow] = "board/pair-rainbow-rainbow",
        [MissionKind.TimeBomb] = "board/time-bomb-red",
        [MissionKind.Wafer] = "board/wafer-1",
        [MissionKind.StrawberryCake] = "board/food-strawberry-cake",
        [MissionKind.ChocolatePiece] = "board/food-chocolate",
        [MissionKind.MintCake] = "board/food-mint-cake",
        [MissionKind.Parfait] = "board/food-parfait",
        [MissionKind.WhiteCake] = "board/food-white-cake",
        [MissionKind.Hamburger] = "board/food-hamburger",
        [MissionKind.Bear] = "board/jelly-bear-orange",
        [MissionKind.IceCream] = "board/ice-cream-3",
        [MissionKind.Jam] = "board/jam",
        [MissionKind.Stele] = "board/stele-2x2",
        [MissionKind.Score] = "effects/star",
    };

    [Names<Sprite>]
    private static readonly string[] Steles = ["board/stele-2x1", "board/stele-1x2", "board/stele-2x2", "board/stele-3x2", "board/stele-2x3"];

    public static string GetMissionSpriteName(SteleType stele) => Steles[(int)stele - 1];

    /// <summary>The picture of a goal; empty for what is no goal.</summary>
    public static string GetMissionSpriteName(MissionKind kind) => JewelPack.Dress(Pictures.GetValueOrDefault(kind, ""));
}
