using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.GridCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Cotton candy grows into cells with one to four sides of it, and between two that face each other.</summary>
internal sealed class CottonShow : Part
{
    /// <summary>Over the boosters below the board.</summary>
    private const int AboveScreen = 50;

    /// <summary>Cotton, jellies and gaps from above. The lowest jellies are there for the board, which wants a move.</summary>
    private static readonly string[] Rows =
    [
        ".c..c..c.",
        ".j.cj.cjc",
        ".........",
        "..c......",
        ".cjc.cjc.",
        "..c......",
        ".........",
        "jjjjjjjjj",
        "jjjjjjjjj",
    ];

    private CottonShow() : base("Show", new RectTransform().Fill())
    {
        Add(new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 24, 1068, 340)));
        Add(new PushButton("Grow", ButtonLook.Small(Tint.Pink), Pinned(Alignment.LowerCenter, 0, 128, 320, 124)) { Text = "grow", Clicked = { Grow } });
    }

    public static void BuildScene()
    {
        GameConfig.Instance!.LoadAtOnce();
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GridStage.BuildScene(new(new(JxJSON.Deserialize($$"""
            {
              "id": 1, "moves": 99, "targets": [{ "type": 3, "subType": 111, "num": 9 }],
              "seeds": [{
                "id": 1, "levelGenerator": { "colorWeight": [1, 1, 1, 1, 1] },
                "grids": [{
                  "id": 0, "startRow": 0, "startCol": 0, "rowSpan": 9, "colSpan": 9, "cameraRowCount": 9, "cameraColCount": 9,
                  "cells": [{{string.Join(", ", Rows.Reverse().SelectMany(static row => row).Select(CellOf))}}]
                }]
              }]
            }
            """)!), 1));
        _ = new SceneObject("Cotton", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = AboveScreen },
            new CanvasTouches(),
            new KnownPieces(),
            new CottonShow(),
        };
    }

    private static string CellOf(char letter) => letter switch
    {
        '.' => """{ "enable": false }""",
        'c' => $$"""{ "element": { "type": {{(int)ElementType.CottonCandy}}, "hp": 1 } }""",
        _ => $$"""{ "element": { "type": {{(int)ElementType.Jelly}} } }""",
    };

    /// <summary>Cotton grows into one more cell, as long as there is one left.</summary>
    private static void Grow()
    {
        if (Engine.Instance is { isStable: true } engine && engine.SprawlCottonCandy()) engine.isStable = false;
    }
}
