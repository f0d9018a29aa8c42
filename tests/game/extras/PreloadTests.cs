/*
 * Checks which asset paths a board asks for, given a level of one row with an obstacle, an element
 * and a teleporter.
 */
using JxCore;
using Velvet.Assets;

namespace Velvet.Tests.Grid;

public sealed class PreloadTests : GameTest
{
    [Fact]
    public void ABoardTakesWhatItHolds()
    {
        AssetUtility.RefreshPreloadList(new(JxJSON.Deserialize("""
            {"id": 1, "startRow": 0, "startCol": 0, "rowSpan": 1, "colSpan": 3, "items": [], "cells": [
              {"obstacle": {"type": 1, "subType": 0, "hits": 1}}, {"element": {"type": 4, "hits": 1}}, {"teleId": 3}]}
            """)!));
        var paths = AssetUtility.currPreloadDict.Keys.ToList();
        var (global, common) = (AssetUtility.globalPreloadDict.Count, AssetUtility.lvPreloadDictCommon.Count);
        Assert.Equal((8, 52), (global, common));
        // The paths are read by position: first the global ones, then the common level ones, then
        // those of the cells in board order. The obstacle brings four paths, so the element's
        // stands at offset 4.
        Assert.Equal(
            ["Effects/Particle/Waffle/waffle1_break", "Effects/Particle/Pretzel/pretzel_break", "Effects/Particle/Teleporters/Teleporters_htn"],
            [paths[global + common], paths[global + common + 4], paths[global + common + 5]]);
        AssetUtility.RefreshPreloadList(null);
        // Without a level, the common level paths go too.
        Assert.Equal(global, AssetUtility.currPreloadDict.Count);
    }
}
