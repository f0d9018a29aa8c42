namespace Velvet.Foundation;

/// <summary>
/// What a JSON value wraps. Whole and real numbers and bools stand in the struct itself, so that the numbers of a
/// table need no object each; everything else is a reference.
/// </summary>
internal struct RawValue
{
    private static readonly object Whole = new();
    private static readonly object Real = new();
    private static readonly object Truth = new();

    private object? reference;
    private readonly long number;

    public RawValue(object? reference) => this.reference = reference;

    public RawValue(long number)
    {
        reference = Whole;
        this.number = number;
    }

    public RawValue(double number)
    {
        reference = Real;
        this.number = BitConverter.DoubleToInt64Bits(number);
    }

    public RawValue(bool truth)
    {
        reference = Truth;
        number = truth ? 1 : 0;
    }

    public readonly bool IsNothing => reference == null;
    public readonly bool IsWhole => ReferenceEquals(reference, Whole);
    public readonly bool IsReal => ReferenceEquals(reference, Real);
    public readonly bool IsTruth => ReferenceEquals(reference, Truth);

    public readonly long WholeNumber => number;
    public readonly double RealNumber => BitConverter.Int64BitsToDouble(number);
    public readonly bool IsTrue => number != 0;

    /// <summary>The value as a reference; a number or bool that stands in the struct has none yet.</summary>
    public readonly object? Reference => IsWhole || IsReal || IsTruth ? null : reference;

    /// <summary>The value as an object: the same one at every call.</summary>
    public object? Boxed => reference = Box();

    /// <summary>The JSON value of a container's entry: the same one at every call, none for an entry without a value.</summary>
    public JxJSONObject? Wrapped
    {
        get
        {
            if (reference is JxJSONObject or null) return (JxJSONObject?)reference;
            var value = new JxJSONObject(this);
            reference = value;
            return value;
        }
    }

    /// <summary>What an entry comes down to, whether or not it has been handed out as a JSON value.</summary>
    public readonly RawValue Unwrapped => reference is JxJSONObject value ? value.Raw : this;

    public readonly string Text => reference switch
    {
        null => "",
        string text => text,
        _ when IsWhole => number.ToString(JxJSON.numberFormat),
        _ when IsReal => JxJSON.NumberText(RealNumber),
        float real => JxJSON.NumberText(real),
        double real => JxJSON.NumberText(real),
        JxJSONDict or JxJSONList => JxJSON.Serialize(reference, true),
        _ => Convert.ToString(Box(), JxJSON.numberFormat) ?? "",
    };

    public readonly bool Bool => IsTruth ? IsTrue : Convert.ToBoolean(Box(), JxJSON.numberFormat);
    public readonly long Long => IsWhole ? number : Convert.ToInt64(Box(), JxJSON.numberFormat);
    public readonly int Int => IsWhole ? checked((int)number) : Convert.ToInt32(Box(), JxJSON.numberFormat);
    public readonly int Short => IsWhole ? checked((short)number) : Convert.ToInt16(Box(), JxJSON.numberFormat);
    public readonly double Double =>
        IsReal ? RealNumber : IsWhole ? number : Convert.ToDouble(Box(), JxJSON.numberFormat);
    public readonly float Float =>
        IsReal ? (float)RealNumber : IsWhole ? number : Convert.ToSingle(Box(), JxJSON.numberFormat);

    private readonly object? Box() => IsWhole ? number : IsReal ? RealNumber : IsTruth ? IsTrue : reference;
}
