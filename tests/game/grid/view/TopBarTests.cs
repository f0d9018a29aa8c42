/*
 * Checks that the number shown for a goal falls with each landing, while the goal itself is
 * complete as soon as the hits are counted. The test plays both sides: AddNumElim for the hits,
 * and Land for the message that a piece has arrived.
 */
using JxCore;
using Velvet.Assets;
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>The bar above the board counts what has landed, not what has been hit.</summary>
public sealed class TopBarTests : GridTest
{
    [Fact]
    public void AGoalIsDoneWhenItsLastPieceLands()
    {
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GridStage.BuildScene(new SmallLevel("r g b", "b r g") { Level = """{"targets": [{"type": 3, "subType": 1, "color": 1, "num": 2}]}""" }.Create());
        World.Step();
        World.Step();
        var goal = Controller.level.targets[0];
        var satisfied = 0;
        ModelBinder.BindProp(nameof(ModelPropKey.LevelTargetSatisfied), _ => satisfied++);
        var shown = World.First<Require>()!;
        Assert.Equal(2, shown.num);

        for (var i = 0; i < 2; i++) goal.AddNumElim(1);
        // Both hits are counted, yet the bar still shows 2.
        Assert.Equal((2, true), (shown.num, goal.isComplete));
        Land();
        Assert.Equal((1, 0), (shown.num, satisfied));
        Land();
        Assert.Equal((0, 1), (shown.num, satisfied));

        // The -1 takes one off the shown number, and the satisfied message may come only with the
        // step from 1 to 0.
        void Land() => ModelBinder.OnPropChanged(nameof(ModelPropKey.LevelTargets), new TargetModelChangeInfo(goal, -1, true));
    }
}
