/*
 * Registers, as the module loads, how to build the things of the board that are not pieces, each
 * under the path by which it is asked for. Small factories put pictures and skeletons together,
 * and give the parts that move later, such as a belt's sign or the end of a carpet, to components.
 * Cotton comes from one factory for fifteen templates, one for each way in which four neighbouring
 * cells can be filled. Depth settles what covers what: a smaller z lies in front.
 */
using System.Runtime.CompilerServices;
using Velvet.Assets;
using static Velvet.GridCore.LookParts;

namespace Velvet.GridCore;

/// <summary>What lies below, between and around the pieces: belts, tracks, carpets, cotton, hidden things and signs.</summary>
internal static class BoardTemplates
{
    /// <summary>
    /// One bit for each of the four cells that meet at a corner, so that a mask of them runs from 0
    /// to 15.
    /// </summary>
    private const int FoamQuarters = 4;

    [ModuleInitializer]
    internal static void Register()
    {
        PooledTemplate.Register(
        [
            new PooledView("Level/Conveyor/ConveyorForward", static () => NewBelt("board/conveyor-straight", 180)),
            new PooledView("Level/Conveyor/ConveyorTurn", static () => NewBelt("board/conveyor-corner", -90)),
            new PooledView("Level/TrainTracks/RoadNodeNormal", static () => new("Track") { NewPicture("Picture", "grid/track-straight") }),
            new PooledView("Level/TrainTracks/RoadNodeTurn", static () => new("Track") { NewPicture("Picture", "grid/track-turn", turn: -90) }),
            new PooledView("Level/Road/LightRoad", static () => Sized(NewSkeleton("Body", "Level/Road/LightRoad"))),
            new PooledView("Level/Elements/SkelButtonLine", static () => Sized(NewSkeleton("Body", "Level/Elements/SkelButtonLine"), InCell / 0.8f)),
            new PooledView("Level/OutElements/ArrowDown", static () => Sized(NewSkeleton("Body", "Level/OutElements/ArrowDown"))),
            new PooledPiece("Level/OutElements/Teleporters") { Skin = "portal_1", Rest = "still_bth" },
            new PooledPiece("Level/Grid/SkelSelect"),
            new PooledView("Level/Grid/arrow_down", static () => new("Way") { NewPicture("Picture", "grid/way-arrow", 0.8f) }) { Ready = 9 },

            new PooledView("Level/RedCarpetSmooth/RedCarpetMoveLeft", static () => NewRoll(isLeft: true)),
            new PooledView("Level/RedCarpetSmooth/RedCarpetMoveRight", static () => NewRoll(isLeft: false)),
            NewQuarter(1),
            NewQuarter(2),
            NewQuarter(4),
            NewQuarter(8),

            new PooledView("Level/Foam/FoamBlur", NewFoamEdge),

            new PooledView("Level/Collections/ToyUnicorn1x1", static () => new("Letter") { NewPicture("Picture", "grid/letter-1x1", 5) }),
            new PooledView("Level/Collections/ToyUnicorn1x2", static () => new("Letter") { NewPicture("Picture", "grid/letter-1x2", 2) }),
            new PooledView("Level/Collections/ToyUnicorn2x3", static () => new("Letter") { NewPicture("Picture", "grid/letter-2x3", 4) }),
            new PooledView("Level/Collections/ToyUnicorn3x4", static () => new("Letter") { NewPicture("Picture", "grid/letter-3x4", 3) }),
            new PooledView("Level/Collections/ToyDuck", static () => new("Duck") { NewPicture("Picture", "grid/duck", 3) }),
            new PooledPiece("Level/Collections/Mice"),
        ]);
        // 1 << 4 is 16, so this runs from 1 to 15; 0 would mean no cotton and has nothing to show.
        // The factory has to capture the parameter of NewFoam and not this loop variable, which
        // all passes share and which stands at 16 once the loop is done.
        for (var cells = 1; cells < 1 << FoamQuarters; cells++) PooledTemplate.Register(NewFoam(cells));
    }

    /// <summary>Belts lead to the left. Whoever lays one tells its sign where to stand.</summary>
    private static SceneObject NewBelt([Names<Sprite>] string belt, float turn)
    {
        // The sign is an object beside the picture, so that the turn of the drawing does not turn
        // it too. CreateConveyor finds it by its Nodding and then sets its start, its way and its
        // angle.
        var sign = NewPicture("Sign", "board/conveyor-arrow", 0.42f);
        sign.Add(new Nodding());
        return new("Belt") { NewPicture("Picture", belt, turn: turn), sign };
    }

    private static SceneObject NewRoll(bool isLeft)
    {
        var end = NewPicture("End", "grid/carpet-end");
        var roll = NewSkeleton("Roll", "Level/RedCarpetSmooth/SkelCarpetRoll", rest: "go");
        // One skeleton serves both ways: a negative x scale mirrors it for the left roll.
        roll.Transform.LocalScale = new(isLeft ? -InCell : InCell, InCell, 1);
        roll.Transform.LocalPosition = new(0, 0, -0.01f);
        // RedCarpetMove gets the renderer of the same end that is added here as a child, so what
        // it does to that sprite shows on this roll.
        return new("Roll") { new RedCarpetMove { isLeft = isLeft, sprite = end.Get<SpriteRenderer>() }, end, roll };
    }

    /// <summary>A quarter of a cell: 1 is the lower right, 2 the lower left, 4 the upper right and 8 the upper left one.</summary>
    private static PooledView NewQuarter(int quarter) =>
        new($"Level/RedCarpetSmooth/RedCarpetSmooth{quarter}", () => new("Carpet") { NewPicture("Picture", $"grid/carpet-{quarter}", 0.505f) })
        {
            Ready = 20,
        };

    /// <summary>What is seen of cotton round a corner of four cells: 1 stands for the upper left one, 2, 4 and 8 for the next ones in reading order.</summary>
    private static PooledView NewFoam(int cells) => new($"Level/Foam/Foam{cells}", () =>
    {
        const float Outside = 0.2f, Edge = 0.5f;
        var foam = new SceneObject("Foam");
        // True only if each bit asked for is set, so that it serves for pairs as well as for
        // single cells. With cells = 5, 5 & 3 is 1 and not 3, so 1 and 2 get no join, but 5 & 5 is
        // 5, and 1 and 4 are joined.
        bool Has(int cell) => (cells & cell) == cell;
        void Add([Names<Sprite>] string picture, float size, float x, float y, float depth, float turn = 0)
        {
            var part = NewPicture("Part", picture, size, turn);
            part.Transform.LocalPosition = new(x, y, depth);
            foam.Add(part);
        }
        foreach (var (cell, x, y) in new[] { (1, -Outside, Outside), (2, Outside, Outside), (4, -Outside, -Outside), (8, Outside, -Outside) })
            if (Has(cell)) Add($"grid/cotton-{cell}", 0.6f, x, y, 0);
        // Only cells that share a side are joined. With 9, the upper left and the lower right one,
        // no pair matches and the two quarters stand without a join. Joins lie a little in front
        // of the quarters.
        foreach (var (pair, x, y, turn) in new[] { (1 | 2, 0f, Edge, 0f), (4 | 8, 0, -Edge, 0), (1 | 4, -Edge, 0, 90), (2 | 8, Edge, 0, 90) })
            if (Has(pair)) Add("grid/cotton-join", 1, x, y, -0.001f, turn);
        // The middle, where all four cells meet, is covered only when the whole mask is set, and
        // by the frontmost picture.
        if (Has(15)) Add("grid/cotton-corner", 1, 0, 0, -0.002f);
        return foam;
    });

    /// <summary>The edge of cotton that grows towards the upper right, out of two sides: a broad one, and the round one that it becomes.</summary>
    private static SceneObject NewFoamEdge()
    {
        // The same drawing as the lower left quarter in NewFoam. It is built switched off, so that
        // a new edge shows only the broad picture until this one is made active.
        var round = NewPicture("Round", "grid/cotton-4", 0.6f);
        round.Transform.LocalPosition = new(0.08f, 0.08f, 0);
        round.Active = false;
        return new("Edge") { NewPicture("Broad", "grid/cotton-join", 1, turn: 45), round };
    }
}
