using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.GridCore;

namespace Velvet.Desktop.Gallery;

/// <summary>A board of the garden on which every bomb, every pair of them, a shuffle and the end of a won level can be seen.</summary>
[GalleryPage(PageGroup.Screens, "Garden", "icons/star")]
internal static class GardenPage
{
    private const int Side = 9;
    private const int AboveScreen = 20;

    public static void Build()
    {
        TrialPlayer.Begin();
        TrialPlayer.GiveProps();
        _ = new SceneObject("Pools") { GamePools.NewManager() };
        GridStage.BuildScene(new(new(JxJSON.Deserialize(Record(), true)!), 0));
        _ = new SceneObject("Garden", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = AboveScreen },
            new CanvasTouches(),
            new GardenShow(),
        };
    }

    /// <summary>Jellies of any colour that come without end, and a goal that nobody reaches.</summary>
    private static string Record()
    {
        var row = string.Join(',', Enumerable.Repeat("""{"element": {"type": 1}}""", Side * (Side - 1)));
        var top = string.Join(',', Enumerable.Repeat("""{"element": {"type": 1}, "generatorId": 1}""", Side));
        return $$"""
            {"id": 1, "moves": 99, "targets": [{"type": 3, "subType": 1, "color": 1, "num": 999}], "seeds": [{"id": 0,
             "itemGeneratorManager": {"UseNewMethod": true, "itemGenerators": [{"generatorID": 1, "geneConditionDefault": []}]},
             "grids": [{"id": 0, "startRow": 0, "startCol": 0, "rowSpan": {{Side}}, "colSpan": {{Side}},
                        "cameraRowCount": {{Side}}, "cameraColCount": {{Side}}, "cells": [{{row}}, {{top}}]}]}]}
            """;
    }
}
