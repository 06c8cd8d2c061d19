namespace BrassKey.Tools.Math;

/// <summary>An object that can write itself as named values. Its type has a constructor that reads them back.</summary>
public interface INamedValueSource
{
    /// <summary>Adds everything that makes up this object.</summary>
    void GetObjectData(NamedValues values);
}
