/*
 * Builds one template and copies it 200 times in each of 150 rounds, then judges the fastest
 * round, which leaves out the slow early ones and chance interruptions.
 */
namespace Velvet.Desktop.Bench.Rows;

internal sealed class TemplateCopyRow : IBenchRow
{
    /// <summary>So many that the last ones run on code which the compiler has optimised.</summary>
    private const int Rounds = 150;
    private const int Copies = 200;
    private const double Most = 30;

    public string What => "copying a template of 30 objects, microseconds";
    public string Goal => $"at most {Most}";

    public Figure Measure()
    {
        World.Begin();
        var template = Templates.Build(NewTree);
        var best = double.MaxValue;
        for (var round = 0; round < Rounds; round++)
        {
            var start = ThreadTime.Now;
            for (var i = 0; i < Copies; i++) Templates.Copy(template);
            best = double.Min(best, (ThreadTime.Now - start) / Copies * 1e6);
            // Comes after the round's time has been taken, so its cost stays out of the figure.
            World.Begin();
        }
        return new($"{best:0.0}", best <= Most);
    }

    /// <summary>A root with 29 pictures below it.</summary>
    private static SceneObject NewTree()
    {
        var root = new SceneObject("Card") { new SpriteRenderer { Sprite = MissingMark.Sprite } };
        // Counts from 1 to 29, which with the root makes the 30 objects that the row's name
        // promises.
        for (var i = 1; i < 30; i++) root.Add(new SceneObject("Part") { new SpriteRenderer { Sprite = MissingMark.Sprite } });
        return root;
    }
}
