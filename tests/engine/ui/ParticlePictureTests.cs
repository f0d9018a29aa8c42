/*
 * Checks that particles below a ParticlePicture are drawn by the canvas, in their place among the
 * siblings. The canvas draws into an Order, which notes the number of corners of each reservation
 * in the order they come.
 */
namespace Velvet.Tests;

public sealed class ParticlePictureTests : UiTest
{
    [Fact]
    public void ParticlesOfAPictureLieBetweenTheGraphicsAroundThem()
    {
        var confetti = new ParticleSystem { Layer = new() { Bursts = [[0, 3]], Life = [5] } };
        Box("Wall", 100, 100, 200, 200);
        Screen.Add(new SceneObject("Party", new RectTransform()) { new ParticlePicture(), new SceneObject("Confetti") { confetti } });
        Box("Card", 100, 100, 200, 200);
        confetti.Play();
        Steps(2);
        var drawn = new Order();
        Screen.Get<Canvas>()!.Draw(drawn);
        // The wall has 4 corners, the burst of three particles 3 * 4 = 12, and the card 4 again.
        Assert.Equal([4, 12, 4], drawn.Corners);
        // The camera must leave these particles out, or they would be drawn a second time.
        Assert.False(confetti.IsSeenBy(View));
    }

    /// <summary>Writes down how many corners each piece has.</summary>
    private sealed class Order : DrawBatch
    {
        public List<int> Corners { get; } = [];

        public override void Reserve(
            Texture texture, Material material, int vertexCount, int indexCount, out Span<Vertex> vertices, out Span<ushort> indices, out int first)
        {
            Corners.Add(vertexCount);
            vertices = new Vertex[vertexCount];
            indices = new ushort[indexCount];
            first = 0;
        }
    }
}
