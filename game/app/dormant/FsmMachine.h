#pragma once

#include <map>
#include <memory>
#include <string>

// What something does until it changes its state.
class FsmState
{
public:
    virtual ~FsmState() = default;

    // Once, when it is registered.
    virtual void Init() {}
    virtual void OnEnter() {}
    virtual void Update(float) {}
    virtual void OnExit() {}
};

// Switches between states by their names. It has none until the first change.
class FsmMachine
{
public:
    // The first state of a name stays.
    void Register(const std::string& pName, std::unique_ptr<FsmState> pState)
    {
        if (const auto [entry, isNew] = m_StateList.try_emplace(pName, std::move(pState)); isNew)
            entry->second->Init();
    }

    // Ignores names that it doesn't know. A change to the present state leaves it and enters it again.
    void ChangeState(const std::string& pName)
    {
        const auto next = m_StateList.find(pName);
        if (next == m_StateList.end())
            return;
        if (m_CurState)
            m_CurState->OnExit();
        m_CurState = next->second.get();
        m_CurState->OnEnter();
    }

    void Update(float pDeltaTime)
    {
        if (m_CurState)
            m_CurState->Update(pDeltaTime);
    }

private:
    std::map<std::string, std::unique_ptr<FsmState>> m_StateList;
    FsmState* m_CurState = nullptr;
};
