using MySkel;

namespace Velvet.Skeletons;

public partial class MySkeletonRenderer
{
    /// <summary>A mesh that knows what it was built from.</summary>
    public sealed class SmartMesh
    {
        public readonly Mesh mesh = SkelMesh.NewMesh();
        public readonly Instruction instructionUsed = new();

        /// <summary>The mesh's own triangles: it shows them again as they are when the structure comes back that they were made for.</summary>
        internal readonly ExposedList<ArraysMeshGenerator.SubmeshTriangleBuffer> submeshes = new();

        /// <summary>The structure of a mesh: what is shown, in which runs.</summary>
        public sealed class Instruction
        {
            public bool immutableTriangles;
            public int vertexCount = -1;
            public readonly ExposedList<Attachment?> attachments = new();
            public readonly ExposedList<SubmeshInstruction> submeshInstructions = new();

            public void Clear()
            {
                attachments.Clear(false);
                submeshInstructions.Clear(false);
            }

            public void Set(Instruction other)
            {
                immutableTriangles = other.immutableTriangles;
                vertexCount = other.vertexCount;
                Copy(other.attachments, attachments);
                Copy(other.submeshInstructions, submeshInstructions);
            }

            private static void Copy<T>(ExposedList<T> from, ExposedList<T> to)
            {
                to.EnsureCapacity(from.Capacity);
                to.Resize(from.Count);
                from.CopyTo(to.Items);
            }
        }
    }
}
