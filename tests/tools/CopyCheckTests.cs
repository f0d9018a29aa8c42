/*
 * Runs CopyCheck over the test assembly and expects Lost to be the only property of Authored that
 * it names.
 */
using System.Reflection;
using Velvet.Tools.Checks;

namespace Velvet.Tests;

public sealed class CopyCheckTests
{
    [Fact]
    public void APropertyThatACopyLosesIsNamed() =>
        Assert.Equal(
            ["Authored.Lost"],
            new CopyCheck(Assembly.GetExecutingAssembly()).Run()
                .Select(static fault => fault.File).Where(static place => place.StartsWith(nameof(Authored))));

    private sealed class Authored : Component
    {
        private float seconds;
        private float width;

        /// <summary>
        /// Unlike Width, this keeps its value in a field that does not bear its name.
        /// </summary>
        public float Lost { get => seconds; set => seconds = value; }
        public float Width { get => width; set => width = value; }
        public bool IsOpen { get; set; } = true;
        [Fresh] public Vector2 Way { get; set; }
    }
}
