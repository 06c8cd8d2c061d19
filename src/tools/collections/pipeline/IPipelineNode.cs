namespace BrassKey.Tools.Collections.Pipeline;

/// <summary>A step of a pipeline.</summary>
public interface IPipelineNode
{
    /// <summary>Makes the step ready for a run.</summary>
    void Initialize();

    /// <summary>Handles at most one item; false when there was nothing to do.</summary>
    bool ProcessNextItem();
}
