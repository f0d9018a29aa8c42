using System.Collections;

namespace VelvetEngine;

/// <summary>Brings together what two damaged texts of the same record have left.</summary>
internal static class RecordGaps
{
    /// <summary>The value with what it lacks and the other one has. Of two lists the longer one stays.</summary>
    public static object Fill(object value, object? other)
    {
        if (other is null) return value;
        if (value is IList items)
        {
            var others = (IList)other;
            if (others.Count > items.Count) return other;
            if (others.Count == items.Count && PlainFields.ItemOf(value.GetType()) is { } item && PlainFields.IsRecord(item))
                for (var i = 0; i < items.Count; i++) items[i] = Fill(items[i]!, others[i]);
        }
        else if (PlainFields.IsRecord(value.GetType()))
        {
            var fresh = Activator.CreateInstance(value.GetType());
            foreach (var field in PlainFields.FieldsOf(value.GetType()))
            {
                var (own, found) = (field.GetValue(value), field.GetValue(other));
                field.SetValue(value, own is null || own.Equals(field.GetValue(fresh)) ? found : Fill(own, found));
            }
        }
        return value;
    }
}
