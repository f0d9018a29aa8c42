namespace Velvet.Ui;

/// <summary>Hears the back key.</summary>
public interface IEscape
{
    /// <summary>Answers the key; false leaves it to others.</summary>
    bool CanEscape();
}
