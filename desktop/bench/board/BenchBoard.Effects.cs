using System;
using Velvet.Assets;
using Velvet.GridCore;
using VelvetEngine;

namespace Velvet.Desktop.Bench;

/// <summary>What a click can do.</summary>
internal enum BoardTool { Break, Row, Column, Square, Colour, Goal, Coin }

/// <summary>Blasts, and flights to the counters of the panel.</summary>
internal sealed partial class BenchBoard
{
    public const string DustPath = "Effects/Particle/brick_change/brick_move";
    public const string RowPath = "Effects/Particle/explode_striped_zel/zha_heng";
    public const string ColumnPath = "Effects/Particle/explode_striped_zel/zha_shu";
    public const string SquarePath = "Effects/Particle/explode_striped_zel/zha_5x5_z";
    public const string ColourPath = "Effects/Particle/Color_ColorBomb_zel/ColorBomb_ColorBomb_2";
    public const string GoalTailPath = "Effects/Particle/target/target_flying";
    public const string GoalArrivedPath = "Effects/Particle/target/arrived_target";
    public const string CoinTailPath = "Effects/Particle/Gold/Gold_flying";
    public const string CoinArrivedPath = "Effects/Particle/Gold/Gold_arrived";

    /// <summary>How long a blast needs from one cell to the next.</summary>
    private const float BlastStep = 0.03f;
    private const float FlightTime = 0.8f;

    private SceneObject effects = null!;

    private void Use(BoardTool tool, int x, int y)
    {
        switch (tool)
        {
            case BoardTool.Break: Break(x, y); break;
            case BoardTool.Row: Blast(RowPath, "line_blast", x, y, (_, other) => other == y); break;
            case BoardTool.Column: Blast(ColumnPath, "line_blast", x, y, (other, _) => other == x); break;
            case BoardTool.Square: Blast(SquarePath, "square_blast", x, y, (a, b) => Math.Abs(a - x) < 3 && Math.Abs(b - y) < 3); break;
            case BoardTool.Colour when cells[x, y] is { } jelly: Blast(ColourPath, "colour_blast", x, y, (a, b) => cells[a, b]?.Colour == jelly.Colour); break;
            case BoardTool.Goal: Collect(x, y, GoalTailPath, GoalArrivedPath); break;
            case BoardTool.Coin: Collect(x, y, CoinTailPath, CoinArrivedPath); break;
        }
    }

    private void Blast(string effect, string sound, int x, int y, Func<int, int, bool> isHit)
    {
        Show(effect, PlaceOf(x, y), 1.5f);
        Sounds.Play(sound);
        for (var a = 0; a < Side; a++)
        {
            for (var b = 0; b < Side; b++)
            {
                if (!isHit(a, b)) continue;
                var (column, row) = (a, b);
                CallLater(() => Break(column, row), BlastStep * Math.Max(Math.Abs(a - x), Math.Abs(b - y)));
            }
        }
    }

    private void Collect(int x, int y, string tailPath, string arrivedPath)
    {
        if (Take(x, y) is not { } jelly) return;
        var target = effects.Transform.PointToLocal(Panel.PlaceOf(Panel.Tool));
        var item = jelly.Item;
        item.Transform.SetParent(effects.Transform);
        item.Transform.LocalPosition = item.Transform.LocalPosition.WithZ(0);
        var tail = AssetUtility.InstantiatePrefab(tailPath)!;
        item.Add(tail);
        foreach (var renderer in item.GetAllBelow<Renderer>()) renderer.SortingLayer = SortingLayers.Find("AboveGrid");

        var way = target - item.Transform.LocalPosition;
        var tool = Panel.Tool;
        Sounds.Play("goal_fly");
        AnimCurveManager.current!.CurveFlyTo(new(item, way.X, way.Y, PieceScale, PieceScale, FlightTime)
        {
            endCallBack = () =>
            {
                AssetUtility.PoolDestroy(item);
                Show(arrivedPath, target, 1);
                Panel.Count(tool);
                Sounds.Play(tool == BoardTool.Coin ? "coin" : "goal_reached");
            },
        }, tool == BoardTool.Coin ? "GoldFlyCurve" : "ItemFlyCurve1");
    }

    private void Show(string path, Vector3 at, float seconds)
    {
        if (AssetUtility.InstantiatePrefab(path) is not { } effect) return;
        effect.Transform.SetParent(effects.Transform, keepWorld: false);
        effect.Transform.LocalPosition = at.WithZ(0);
        AssetUtility.PoolDestroy(effect, seconds);
    }
}
