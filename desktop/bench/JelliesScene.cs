using System;
using Velvet.Skeletons;
using VelvetEngine;

namespace Velvet.Desktop.Bench;

/// <summary>A full board of jellies that breathe: no memory after the first steps, and few drawing calls.</summary>
internal static class JelliesScene
{
    public const string Name = "jellies";

    /// <summary>The same board; it prints how many drawing calls a picture of it takes, then ends the program.</summary>
    public const string CountName = "jellies-calls";
    private const int Side = 9;
    private const int Colours = 7;

    public static void Build()
    {
        new SceneObject("Camera") { new Camera { Background = Color.Hex("6A4BB0") } }.Transform.Position = new(0, 0, -50);
        var jelly = Resources.Load<SkeletonDataAsset>("Level/Elements/SkelBrick");
        for (var i = 0; i < Side * Side; i++) Add(jelly, $"brick{i * 5 % Colours + 1}_0", new(i % Side - Side / 2, i / Side - Side / 2));
    }

    public static void BuildAndCount()
    {
        Build();
        _ = new SceneObject("Counter") { new CallCounter() };
    }

    /// <summary>A breathing jelly in a cell of size 1.</summary>
    internal static void Add(SkeletonDataAsset? jelly, string skin, Vector3 place)
    {
        var piece = new SceneObject("Jelly") { new MySkeletonAnimation { skeletonDataAsset = jelly, initialSkinName = skin, AnimationName = "still", loop = true } };
        piece.Transform.Position = place;
        piece.Transform.LocalScale = new(0.61f, 0.61f, 1);
    }

    private sealed class CallCounter : Component
    {
        protected override void OnFrame()
        {
            if (Window.DrawingCalls == 0) return;
            Console.WriteLine(Window.DrawingCalls);
            World.RequestQuit();
        }
    }
}
