namespace BrassKey.Tools.Collections.Pools;

/// <summary>An object that a pool can put back into its freshly made state.</summary>
public interface IReusable
{
    /// <summary>Forgets everything since the object was made. Pools call it when the object is handed back.</summary>
    void Reuse();
}
