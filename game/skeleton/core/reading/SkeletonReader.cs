/*
 * Reads a whole skeleton file into one SkeletonData, with a new reader for each file. ReadText and
 * ReadBinary differ only in the RecordSource they wrap; Read then takes the sections one by one:
 * head, bones, slots, constraints, skins, events, animations. Later sections refer to earlier ones
 * by place, through a Names list for each kind that grows in step with the list in data. The order
 * of sections and fields is therefore both that of the binary form and that in which references
 * can be resolved.
 */
using System.IO;
using static MySkel.SkeletonWords;

namespace MySkel;

/// <summary>
/// Makes a skeleton's data of its file, text or binary. It asks for every field in the order in which the binary form has them.
/// All lengths are multiplied by one scale.
/// </summary>
public sealed partial class SkeletonReader
{
    /// <summary>
    /// Indexed by the place of the word in TransformModes, so both lists must keep the same order.
    /// The other modes are cast from that place directly.
    /// </summary>
    private static readonly TransformMode[] TransformModeValues =
        [TransformMode.Normal, TransformMode.OnlyTranslation, TransformMode.NoRotationOrReflection, TransformMode.NoScale, TransformMode.NoScaleOrReflection];

    private readonly RecordSource file;
    private readonly AttachmentLoader loader;
    private readonly float scale;
    private readonly SkeletonData data = new();
    /// <summary>
    /// Each name must be added together with its item in data, or places point at the wrong item. A
    /// repeated name keeps its first place but still counts, so later places stay right.
    /// </summary>
    private readonly Names bones = new("bone"), slots = new("slot"), skins = new("skin"), events = new("event");
    private readonly Names ik = new("IK constraint"), transforms = new("transform constraint"), paths = new("path constraint");

    private SkeletonReader(RecordSource file, AttachmentLoader loader, float scale) => (this.file, this.loader, this.scale) = (file, loader, scale);

    /// <summary>Reads the text form; a damaged one is an error.</summary>
    public static SkeletonData ReadText(string json, AttachmentLoader loader, float scale = 1) =>
        new SkeletonReader(TextSource.Parse(json), loader, scale).Read();

    /// <summary>Reads the binary form; a damaged one is an error.</summary>
    public static SkeletonData ReadBinary(byte[] bytes, AttachmentLoader loader, float scale = 1) =>
        new SkeletonReader(new BinarySource(bytes), loader, scale).Read();

    private SkeletonData Read()
    {
        ReadHead(file.Inside("skeleton"));
        foreach (var record in file.List("bones")) ReadBone(record);
        // Checked before slots and constraints, which cannot do without a bone.
        if (data.bones.Count == 0) throw new InvalidDataException("It has no bones");
        foreach (var record in file.List("slots")) ReadSlot(record);
        foreach (var record in file.List("ik")) ReadIk(record);
        foreach (var record in file.List("transform")) ReadTransform(record);
        foreach (var record in file.List("path")) ReadPath(record);
        foreach (var (name, record) in file.Group("skins")) ReadSkin(name, record);
        // Needs all skins, as a parent may be in any of them, and must come before the animations,
        // whose deform keys use the vertices of the meshes.
        LinkMeshes();
        foreach (var (name, record) in file.Group("events")) ReadEvent(name, record);
        // Last, because keys refer to everything read above.
        foreach (var (name, record) in file.Group("animations")) data.animations.Add(ReadAnimation(name, record));
        return data;
    }

    private void ReadHead(RecordSource record)
    {
        data.hash = record.Text("hash");
        data.version = record.Text("version");
        // The second argument of Real is for a text file that leaves the field out; the binary
        // form has the number there in any case.
        data.width = record.Real("width", 0) * scale;
        data.height = record.Real("height", 0) * scale;
        data.fps = record.Real("fps", 30);
        data.imagesPath = record.Text("images");
    }

    private void ReadBone(RecordSource record)
    {
        var name = NameOf(record);
        // A parent must stand before its children, since only bones already read are known. The
        // bone's own name is added at the end, so it cannot be its own parent. -1 means no parent.
        var parent = record.IndexOrNone("parent", bones);
        // C# evaluates the initializers from top to bottom, so their order is the order of
        // reading. Sorting them would break the binary form; the same goes for the other records
        // here.
        data.bones.Add(new(data.bones.Count, name, parent < 0 ? null : data.bones.Items[parent])
        {
            length = record.Real("length", 0) * scale,
            x = record.Real("x", 0) * scale,
            y = record.Real("y", 0) * scale,
            rotation = record.Real("rotation", 0),
            scaleX = record.Real("scaleX", 1),
            scaleY = record.Real("scaleY", 1),
            shearX = record.Real("shearX", 0),
            shearY = record.Real("shearY", 0),
            transformMode = TransformModeValues[record.Word("transform", TransformModes)],
        });
        bones.Add(name);
    }

    private void ReadSlot(RecordSource record)
    {
        var name = NameOf(record);
        // The place given to the slot is the count before it is added, and so its index in
        // data.slots.
        var slot = new SlotData(data.slots.Count, name, data.bones.Items[record.Index("bone", bones)]);
        (slot.r, slot.g, slot.b, slot.a) = record.Color();
        slot.attachmentName = record.Text("attachment");
        // The place of the word is cast as it is, so BlendModes must list its words by the values
        // of the enum.
        slot.blendMode = (BlendMode)record.Word("blend", BlendModes);
        data.slots.Add(slot);
        slots.Add(name);
    }

    private void ReadIk(RecordSource record)
    {
        // Name, order and moved bones come before the target in the file. The bones are kept aside
        // until the constraint, which needs the target to be made, exists.
        var (name, order, moved) = ReadConstraint(record, ik);
        var constraint = new IkConstraintData(name, order, data.bones.Items[record.Index("target", bones)])
        {
            mix = record.Real("mix", 1),
            bendDirection = record.Flag("bendPositive", true) ? 1 : -1,
        };
        Fill(constraint, moved);
        data.ikConstraints.Add(constraint);
    }

    private void ReadTransform(RecordSource record)
    {
        var (name, order, moved) = ReadConstraint(record, transforms);
        // Of the offsets only x and y are lengths and take the scale. Missing offsets are 0,
        // missing mixes 1.
        var constraint = new TransformConstraintData(name, order, data.bones.Items[record.Index("target", bones)])
        {
            offsetRotation = record.Real("rotation", 0),
            offsetX = record.Real("x", 0) * scale,
            offsetY = record.Real("y", 0) * scale,
            offsetScaleX = record.Real("scaleX", 0),
            offsetScaleY = record.Real("scaleY", 0),
            offsetShearY = record.Real("shearY", 0),
            rotateMix = record.Real("rotateMix", 1),
            translateMix = record.Real("translateMix", 1),
            scaleMix = record.Real("scaleMix", 1),
            shearMix = record.Real("shearMix", 1),
        };
        Fill(constraint, moved);
        data.transformConstraints.Add(constraint);
    }

    private void ReadPath(RecordSource record)
    {
        var (name, order, moved) = ReadConstraint(record, paths);
        // The target is a slot here, not a bone as for the other constraints. A missing position
        // mode means Percent, not the first word of the list.
        var constraint = new PathConstraintData(name, order, data.slots.Items[record.Index("target", slots)])
        {
            positionMode = (PositionMode)record.Word("positionMode", PositionModes, (int)PositionMode.Percent),
            spacingMode = (SpacingMode)record.Word("spacingMode", SpacingModes),
            rotateMode = (RotateMode)record.Word("rotateMode", RotateModes),
            offsetRotation = record.Real("rotation", 0),
            position = record.Real("position", 0),
            spacing = record.Real("spacing", 0),
            rotateMix = record.Real("rotateMix", 1),
            translateMix = record.Real("translateMix", 1),
        };
        // Scaled only now, as the factors depend on the modes read above. With scale 0.5 a Fixed
        // position of 100 becomes 50, while a Percent position of 0.5 stays.
        constraint.position *= PositionScale(constraint);
        constraint.spacing *= SpacingScale(constraint);
        Fill(constraint, moved);
        data.pathConstraints.Add(constraint);
    }

    private (string Name, int Order, int[] Bones) ReadConstraint(RecordSource record, Names known)
    {
        var name = NameOf(record);
        // Added here for all three kinds of constraint, so the caller must add the constraint
        // itself to the matching list in data.
        known.Add(name);
        var order = record.Count("order", 0);
        return (name, order, ReadBones(record));
    }

    private int[] ReadBones(RecordSource record)
    {
        // Each item of the list is a bare bone name or place, not a record with fields, hence the
        // empty field name.
        var moved = Array.ConvertAll(record.List("bones"), bone => bone.Index("", bones));
        return moved.Length > 0 ? moved : throw new InvalidDataException("A constraint moves no bone");
    }

    private void Fill(ConstraintData constraint, int[] moved)
    {
        foreach (var bone in moved) constraint.bones.Add(data.bones.Items[bone]);
    }

    /// <summary>Positions and spacings are lengths, unless they are shares of the path.</summary>
    private float PositionScale(PathConstraintData constraint) => constraint.positionMode == PositionMode.Fixed ? scale : 1;
    /// <summary>
    /// The reverse of the position: every spacing mode but Percent takes the scale.
    /// </summary>
    private float SpacingScale(PathConstraintData constraint) => constraint.spacingMode == SpacingMode.Percent ? 1 : scale;

    private void ReadEvent(string name, RecordSource record)
    {
        // These values are also the fallback for animation keys that leave theirs out, which is
        // why the text is made "" rather than null.
        events.Add(name);
        data.events.Add(new(name)
        {
            intValue = record.Signed("int", 0),
            floatValue = record.Real("float", 0),
            stringValue = record.Text("string") ?? "",
        });
    }

    private static string NameOf(RecordSource record) => record.Text("name") ?? throw new InvalidDataException("A record has no name");

    /// <summary>
    /// Changes the given array and returns the same one, so a caller may ignore the result. Calling
    /// it twice on one array would scale it twice.
    /// </summary>
    private float[] Scaled(float[] lengths)
    {
        for (var i = 0; i < lengths.Length; i++) lengths[i] *= scale;
        return lengths;
    }
}
