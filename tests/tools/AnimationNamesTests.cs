/*
 * Runs the check on this test assembly itself, where the nested Player declares what it plays. The
 * faults are sorted before they are compared, so the expected ones must stand in that order.
 */
using System.Reflection;
using Velvet.Skeletons;
using Velvet.Tools.Checks;

namespace Velvet.Tests;

public sealed class AnimationNamesTests
{
    [Fact]
    public void AnAnimationThatASkeletonLacksIsNamedWithWhoPlaysIt()
    {
        var faults = new AnimationNamesCheck(Assembly.GetExecutingAssembly()).Run().Select(fault => fault.ToString()).Order();
        Assert.Equal(
        [
            "Fault { File = skeletons/Level/Elements/SkelBrick, Message = lacks the animation \"fly\" that Player plays }",
            "Fault { File = skeletons/Level/Elements/SkelBrick, Message = lacks the animation \"swim\" that Player plays }",
            "Fault { File = skeletons/lost, Message = is missing or damaged, but Player plays it }",
        ], faults);
    }

    [Plays("Level/Elements/SkelBrick", "still", "fly")]
    private static class Player
    {
        /// <summary>
        /// The names come from the field's value here: "swim" is reported as lacking, "land" is
        /// not.
        /// </summary>
        [Plays("Level/Elements/SkelBrick")]
        internal static readonly string[] Moves = ["land", "swim"];

        /// <summary>
        /// A skeleton that cannot be found gives one fault for itself and none for "still".
        /// </summary>
        [Plays("lost")]
        internal const string Lost = "still";
    }
}
