/*
 * Turns a goal, or a stele of a known shape, into the path of a fixed picture. A kind is looked up
 * in the dictionary first; on a miss a switch names a related kind, and that one's entry is used
 * instead. Steles with a known shape go through an array of their own. Nothing here changes after
 * loading, so the calls need no order.
 */
using System.Collections.Generic;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>The picture of each goal.</summary>
public static class GoalPictures
{
    /// <summary>
    /// Line, Cross, Bomb and Rainbow must keep their entries, since the fallback in Of indexes them
    /// directly and would throw without them. Bomb_Cross, for instance, has no entry and ends at
    /// board/bomb-blue.
    /// </summary>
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
        [MissionKind.Cross] = "board/line-cross-green",
        [MissionKind.Bomb] = "board/bomb-blue",
        [MissionKind.Rainbow] = "board/rainbow",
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

    /// <summary>
    /// The order follows the numbers of SteleType, counted from 1, so a change to that enum has to
    /// be matched here.
    /// </summary>
    [Names<Sprite>]
    private static readonly string[] Steles = ["board/stele-2x1", "board/stele-1x2", "board/stele-2x2", "board/stele-3x2", "board/stele-2x3"];

    /// <summary>
    /// Value 3 reads index 2 and gives board/stele-2x2; 0 or 6 falls outside the five entries and
    /// throws.
    /// </summary>
    public static string Of(SteleType stele) => Steles[(int)stele - 1];

    /// <summary>The picture of a goal; pairs of specials show the rarer one.</summary>
    public static string Of(MissionKind kind) => Pictures.TryGetValue(kind, out var picture) ? picture : Pictures[kind switch
    {
        MissionKind.Line_Line => MissionKind.Line,
        MissionKind.Cross_Line or MissionKind.Cross_Cross => MissionKind.Cross,
        MissionKind.Bomb_Line or MissionKind.Bomb_Cross or MissionKind.Bomb_Bomb => MissionKind.Bomb,
        _ => MissionKind.Rainbow,
    }];
}
