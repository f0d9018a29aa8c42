using System;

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

    private object? _reference;
    private readonly long _number;

    public RawValue(object? reference) => _reference = reference;

    public RawValue(long number)
    {
        _reference = Whole;
        _number = number;
    }

    public RawValue(double number)
    {
        _reference = Real;
        _number = BitConverter.DoubleToInt64Bits(number);
    }

    public RawValue(bool truth)
    {
        _reference = Truth;
        _number = truth ? 1 : 0;
    }

    public readonly bool IsNothing => _reference == null;
    public readonly bool IsWhole => ReferenceEquals(_reference, Whole);
    public readonly bool IsReal => ReferenceEquals(_reference, Real);
    public readonly bool IsTruth => ReferenceEquals(_reference, Truth);

    public readonly long WholeNumber => _number;
    public readonly double RealNumber => BitConverter.Int64BitsToDouble(_number);
    public readonly bool IsTrue => _number != 0;

    /// <summary>The value as a reference; a number or bool that stands in the struct has none yet.</summary>
    public readonly object? Reference => IsWhole || IsReal || IsTruth ? null : _reference;

    /// <summary>The value as an object: the same one at every call.</summary>
    public object? Boxed => _reference = Box();

    /// <summary>The JSON value of a container's entry: the same one at every call, none for an entry without a value.</summary>
    public JxJSONObject? Wrapped
    {
        get
        {
            if (_reference is JxJSONObject or null) return (JxJSONObject?)_reference;
            var value = new JxJSONObject(this);
            _reference = value;
            return value;
        }
    }

    /// <summary>What an entry comes down to, whether or not it has been handed out as a JSON value.</summary>
    public readonly RawValue Unwrapped => _reference is JxJSONObject value ? value.Raw : this;

    public readonly string Text => _reference switch
    {
        null => "",
        string text => text,
        _ when IsWhole => _number.ToString(JxJSON.numberFormat),
        _ when IsReal => JxJSON.NumberText(RealNumber),
        float number => JxJSON.NumberText(number),
        double number => JxJSON.NumberText(number),
        JxJSONDict or JxJSONList => JxJSON.Serialize(_reference, true),
        _ => Convert.ToString(Box(), JxJSON.numberFormat) ?? "",
    };

    public readonly bool Bool => IsTruth ? IsTrue : Convert.ToBoolean(Box(), JxJSON.numberFormat);
    public readonly long Long => IsWhole ? _number : Convert.ToInt64(Box(), JxJSON.numberFormat);
    public readonly int Int => IsWhole ? checked((int)_number) : Convert.ToInt32(Box(), JxJSON.numberFormat);
    public readonly int Short => IsWhole ? checked((short)_number) : Convert.ToInt16(Box(), JxJSON.numberFormat);
    public readonly double Double =>
        IsReal ? RealNumber : IsWhole ? _number : Convert.ToDouble(Box(), JxJSON.numberFormat);
    public readonly float Float =>
        IsReal ? (float)RealNumber : IsWhole ? _number : Convert.ToSingle(Box(), JxJSON.numberFormat);

    private readonly object? Box() => IsWhole ? _number : IsReal ? RealNumber : IsTruth ? IsTrue : _reference;
}
